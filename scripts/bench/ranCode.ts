/** Which code of a bundle has run, by V8's own count. Only a development bundle names its modules. */
import { Session, type Profiler } from 'node:inspector';

const session = new Session();
session.connect();

/** Answers at once, since it asks its own thread. */
function ask<Answer>(method: string, parameters?: object) {
  let answer: Answer | undefined;
  session.post(method, parameters, (error, given) => {
    if (error) throw new Error(error.message);
    answer = given as Answer;
  });
  return answer!;
}

export function startCounting() {
  ask('Profiler.enable');
  ask('Profiler.startPreciseCoverage', { callCount: true, detailed: true });
}

/** What has run since the last count, or hasn't. */
export function takeCount() {
  return ask<Profiler.TakePreciseCoverageReturnType>('Profiler.takePreciseCoverage').result;
}

const packageOf = (module: string) => /node_modules\/((@[^/]+\/)?[^/]+)/.exec(module)?.[1] ?? 'the app itself';

/** How many letters have run, by package. */
export function sizesByPackage(code: string, count: Profiler.ScriptCoverage[]) {
  const [, address] = /\/\/# sourceURL=(\S+)\s*$/.exec(code)!;
  const { functions } = count.find(({ url }) => url === address)!;
  const hasRun = new Uint8Array(code.length);
  // An inner range comes after the one around it, and knows better.
  for (const range of functions.flatMap(({ ranges }) => ranges))
    hasRun.fill(Math.min(range.count, 1), range.startOffset, range.endOffset);

  const sizes = new Map<string, number>();
  let start = 0;
  for (const { index, 0: end, 1: module } of code.matchAll(/,\[[\d,]*\],"([^"\n]+)"\);$/gm)) {
    const size = hasRun.subarray(start, index).reduce((sum, one) => sum + one, 0);
    const name = packageOf(module!);
    sizes.set(name, (sizes.get(name) ?? 0) + size);
    start = index + end.length;
  }
  return sizes;
}
