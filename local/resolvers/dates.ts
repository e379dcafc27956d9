import { formatDate } from '../formatDate';
import type { Resolvers } from './types';

/** A date stands in the state as ISO text. */
export const resolvers: Resolvers = {
  DateTime: {
    format: (iso: string, { layout, timezone }) => (layout ? formatDate(iso, layout, timezone ?? undefined) : iso),
  },
};
