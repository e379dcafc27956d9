import type { Service, ServiceName } from '../http';

/**
 * A service that only takes reports: `POST /<service>/<name>` with any JSON body. The log keeps
 * them, so a test reads there what the app has sent.
 */
export const receiver = (name: ServiceName): Service => ({
  name,
  routes: [{ path: `POST /${name}/:name`, name: ({ params }) => decodeURIComponent(params.name!), answer: () => ({ status: 204 }) }],
});

/** The same for reports that come many at a time: a list of `{name, body}`. The log keeps each by itself. */
export const batchReceiver = (service: ServiceName): Service => ({
  routes: [
    {
      path: `POST /${service}/records`,
      answer: ({ method, path, headers, body }, backEnd) => {
        for (const record of body) {
          const entry = backEnd.record({ service, name: record.name, request: { method, path, headers, body: record.body } });
          entry.answer = { status: 204 };
        }
        return { status: 204 };
      },
    },
  ],
});
