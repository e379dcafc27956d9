type SortedStory = [id: string, story: { kind?: string; title?: string }];

const kindOf = ([, story]: SortedStory) => story.kind ?? story.title;

export const storySort = (a: SortedStory, b: SortedStory) =>
  kindOf(a) === kindOf(b) ? 0 : a[0].localeCompare(b[0], undefined, { numeric: true });

export const decorators = [];
export const parameters = { options: { storySort } };
