import type { Call, Service } from '../http';
import { compose } from '../pictures/compose';
import { render } from '../pictures/render';

const answer = async ({ path, params }: Call) => ({
  headers: { 'content-type': 'image/png', 'cache-control': 'public, max-age=3600' },
  body: await render(compose(params.rest ?? path.slice(1))),
});

export const service: Service = {
  routes: [
    { path: 'GET /image/upload/*', answer },
    { path: 'GET /:account/image/upload/*', answer },
    { path: 'GET /placeholder-promotion.png', answer },
  ],
};
