import readConfig from '../../../app.config';
import { branchPrefixes, linkingConfig } from './links';

type Page = string | { screens: Record<string, Page> };
const pathsOf = (page: Page): string[] =>
  typeof page === 'string' ? [page] : Object.values(page.screens).flatMap(pathsOf);

const { android, ios } = readConfig();
const handedOver = android!.intentFilters!.flatMap(({ data }) => data ?? []);

test('phones hand every link of the deep-link service to the app', () => {
  const hosts = branchPrefixes.map((origin) => new URL(origin).host);
  expect(handedOver.filter(({ pathPrefix }) => !pathPrefix).map(({ host }) => host)).toEqual(hosts);
  expect(ios!.associatedDomains).toEqual(expect.arrayContaining(hosts.map((host) => `applinks:${host}`)));
});

test('of the web site they hand over the pages that the app has, and no others', () => {
  const isHandedOver = (path: string) => handedOver.some(({ pathPrefix }) => pathPrefix && path.startsWith(pathPrefix));
  const paths = pathsOf(linkingConfig as unknown as Page);
  expect(paths).toContain('/article/:slug');
  expect(paths.filter((path) => !isHandedOver(path))).toEqual([]);
  expect(isHandedOver('/legal/print-hipaa')).toBe(false);
});
