import { openPhone } from './fixtures';

type Module = { verboseName: string; isInitialized: boolean };

const packagesOf = (modules: Module[]) =>
  new Set(modules.map(({ verboseName }) => /node_modules\/((@[^/]+\/)?[^/]+)/.exec(verboseName)?.[1]));

test('Home waits for neither Reanimated nor the sheets’ library', async () => {
  let modules: Module[] = [];
  let hasRun: Set<string | undefined> | undefined;
  await openPhone('jordan', {
    onDraw: (phone) => {
      if (hasRun || !phone.find(/^Good \w+, Jordan$/)) return;
      modules = [...phone.global.__r.getModules().values()];
      hasRun = packagesOf(modules.filter(({ isInitialized }) => isInitialized));
    },
  });

  const heavy = ['react-native-reanimated', '@gorhom/bottom-sheet'];
  // A package that has left the app would prove nothing.
  expect(heavy.filter((name) => !packagesOf(modules).has(name))).toEqual([]);
  expect(heavy.filter((name) => hasRun?.has(name))).toEqual([]);
});
