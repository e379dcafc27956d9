import type { Answer, Call } from './http';

/** Leads every sample address to this back end: the programme's own hosts, and the sites of others. */
export function withReachableAddresses(answer: Answer, { headers }: Call): Answer {
  const text = JSON.stringify(answer.body).replace(/https:\/\/([\w.-]+\.example)/g, (_address, host: string) =>
    host.endsWith('.vesk.example') ? `http://${headers.host}` : `http://${headers.host}/pages/${host}`,
  );
  return { ...answer, body: JSON.parse(text) };
}
