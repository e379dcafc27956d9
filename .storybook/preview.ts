type StoryEntry = { id: string; title: string };

/** Orders the kinds and leaves the stories of one kind as they were registered. */
export const storySort = (a: StoryEntry, b: StoryEntry) =>
  a.title === b.title ? 0 : a.id.localeCompare(b.id, undefined, { numeric: true });

export const decorators = [];
export const parameters = { options: { storySort } };
