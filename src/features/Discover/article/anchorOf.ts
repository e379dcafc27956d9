/** The place within the article of this slug that a link names; nothing for a link that leaves it. */
export function anchorOf(url: string, slug: string) {
  const [page = '', fragment] = url.split('#');
  const isSamePage = page === '' || page.split('?')[0]?.replace(/\/$/, '') === `/article/${slug}`;
  return isSamePage && fragment !== undefined ? `#${fragment}` : undefined;
}
