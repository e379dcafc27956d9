/** Ends with the work, or without it after that time. */
export function atMost<Outcome>(time: number, work: Promise<Outcome>): Promise<Outcome | undefined> {
  let timer: ReturnType<typeof setTimeout>;
  const end = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), time);
  });
  return Promise.race([work, end]).finally(() => clearTimeout(timer));
}
