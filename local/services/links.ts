import type { Service } from '../http';
import { receiver } from './receivers';

/** Knows what stands behind a short link, and hears of every opening of the app, also of one without a link. */
export const service: Service = {
  name: 'links',
  routes: [
    {
      path: 'POST /links/open',
      answer: ({ body: { link } }, { state }) => {
        const opening = { '+is_first_session': false, '+clicked_branch_link': Boolean(link) };
        if (!link) return { body: opening };
        const params = state.links[link.split(/[?#]/)[0]];
        if (!params) return { body: { errors: [{ message: `No link ${link}` }] } };
        return { body: { ...opening, ...params, '~referring_link': link } };
      },
    },
    ...receiver('links').routes,
  ],
};
