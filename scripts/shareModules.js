const path = require('node:path');

/** The screens of a start, in the order in which they are waited for. */
const FIRST_SCREENS = [
  'GetStartedScreen',
  'AppTabsNavigator',
  'HomeScreen',
  'MyWalletNavigator',
  'ProfileScreen',
  'LoginPhoneNumberPasswordScreen',
];

const nameOf = (chunk) => path.parse(chunk.name).name;

/**
 * Moves the modules that several lazy chunks of the browser app need into shared chunks. A module goes with the first
 * screen that needs it, so that a start fetches few files and nothing of the later screens.
 */
module.exports = function shareModules(chunks, createChunk) {
  const first = FIRST_SCREENS.flatMap((name) => chunks.filter((chunk) => nameOf(chunk) === name));
  // Small ones before large ones: a sheet then needs nothing of the catalogue, which holds nearly everything.
  const later = chunks.filter((chunk) => !first.includes(chunk)).sort((a, b) => a.deps.size - b.deps.size);

  const usersOf = new Map();
  for (const chunk of [...first, ...later]) {
    for (const module of chunk.deps) usersOf.set(module, [...(usersOf.get(module) ?? []), chunk]);
  }

  const sharedBy = new Map();
  for (const [module, users] of usersOf) {
    if (users.length === 1) continue;
    const [firstUser] = users;
    if (!sharedBy.has(firstUser)) sharedBy.set(firstUser, createChunk(`/shared-${nameOf(firstUser)}.js`));
    const shared = sharedBy.get(firstUser);
    shared.deps.add(module);
    for (const user of users) {
      user.deps.delete(module);
      user.sharedChunks.add(shared);
    }
  }
};
