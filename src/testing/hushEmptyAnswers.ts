/** For a file whose tests steer `{ data: null }`, of which the GraphQL client complains. All else is still printed. */
export function hushEmptyAnswers() {
  for (const level of ['error', 'warn'] as const) {
    const print = console[level];
    console[level] = (...given) => {
      if (!String(given[0]).includes('go.apollo.dev')) print(...given);
    };
  }
}
