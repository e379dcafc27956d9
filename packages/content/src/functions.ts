// The types of a chain can't be told from a list of functions: each caller knows its own.

type Step = (value: any) => any;

/** Passes its arguments to the first function, and each result on to the next. */
export const pipe =
  (first: (...given: any[]) => any, ...next: Step[]) =>
  (...given: any[]) =>
    next.reduce((value, step) => step(value), first(...given));

/** The same from the last function to the first, for one argument. */
export const compose =
  (...steps: Step[]): Step =>
  (given) =>
    steps.reduceRight((value, step) => step(value), given);
