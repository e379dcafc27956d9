import type { Entry } from './entry';

/** Pages that have moved: where to, and what the member is told. */
const moved: Record<string, [to: string, notification?: string]> = {
  'serevo-cosmetic': ['/treatment-guide/serevo'],
  'winter-event': ['/discover', 'The winter event has ended. Here is what’s new.'],
  brands: ['/our-brands'],
  'points-guide': ['/points-and-earning'],
};

export const entries = (): Entry[] =>
  Object.entries(moved).map(([slug, [to, notification]]) => ({
    id: `route-${slug}`,
    contentType: 'route',
    fields: { internalName: `Moved: ${slug}`, slug, to, notification },
  }));
