import type { Service } from '../http';

/** The app sends its records in batches; the log keeps each by itself. */
export const monitoring: Service = {
  routes: [
    {
      path: 'POST /monitoring/records',
      answer: ({ method, path, headers, body }, backEnd) => {
        for (const record of body) {
          const entry = backEnd.record({ service: 'monitoring', name: record.name, request: { method, path, headers, body: record.body } });
          entry.answer = { status: 204 };
        }
        return { status: 204 };
      },
    },
  ],
};
