/** Ends with the work, or without it after that time. */
export function atMost<Outcome>(time: number, work: Promise<Outcome>): Promise<Outcome | void> {
  let timer: ReturnType<typeof setTimeout>;
  const end = new Promise<void>((resolve) => {
    timer = setTimeout(resolve, time);
  });
  return Promise.race([work, end]).finally(() => clearTimeout(timer));
}
