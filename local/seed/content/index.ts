import { brandEntries } from './brands';
import type { Entry } from './entry';
import { legalPageEntries } from './legalPages';
import { routeEntries } from './routes';
import { safetyLineEntries } from './safetyLines';

/** Every entry of the content service, by id. A feature adds its entries in a file of its own. */
export const content: Record<string, Entry> = Object.fromEntries(
  [...brandEntries, ...safetyLineEntries, ...legalPageEntries, ...routeEntries].map((entry) => [entry.id, entry]),
);
