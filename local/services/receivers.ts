import type { Service, ServiceName } from '../http';

/**
 * A service that only takes reports: `POST /<service>/<name>` with any JSON body. The log keeps
 * them, so a test reads there what the app has sent.
 */
export const receiver = (name: ServiceName): Service => ({
  name,
  routes: [{ path: `POST /${name}/:name`, name: ({ params }) => decodeURIComponent(params.name!), answer: () => ({ status: 204 }) }],
});
