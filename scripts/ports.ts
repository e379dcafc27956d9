import { createServer } from 'node:net';

function canListen(port: number, host?: string): Promise<boolean> {
  return new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, host, () => probe.close(() => resolve(true)));
  });
}

/** macOS lets one server listen to the whole network and another to this machine alone, on the same port. */
export const isFree = async (port: number) => (await canListen(port)) && canListen(port, '127.0.0.1');

export async function findFreePort(first: number): Promise<number> {
  return (await isFree(first)) ? first : findFreePort(first + 1);
}
