import { formatDate } from '../formatDate';
import type { Resolvers } from './types';

/** A date stands in the state as ISO text. */
export const dates: Resolvers = {
  DateTime: {
    format: (iso: string, { layout, timezone }: { layout: string; timezone?: string }) =>
      formatDate(iso, layout, timezone),
  },
};
