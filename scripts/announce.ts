import { startBackEnd, type BackEndOptions } from '../local/server';
import { isFree } from './ports';

/** Starts the local back end once the app is ready, and says where it is and how to get in. */
export async function announce(prepareApp: () => Promise<Omit<BackEndOptions, 'port'>>) {
  const port = Number(process.env.PORT ?? 3000);
  try {
    if (!(await isFree(port))) throw new Error(`Port ${port} is taken. Choose another one: PORT=${port + 1}`);
    // Whoever gives the app another address than this machine's own wants to open it on a phone.
    const isShared = Boolean(process.env.LOCAL_ORIGIN);
    await startBackEnd({ port, isShared, ...(await prepareApp()) });
    console.log(`
  Vesk:        http://localhost:${port}
  As a phone:  http://localhost:${port}/phone
  Demo login:  212 555 0143, password Abcdefg1
`);
  } catch (error) {
    console.error((error as Error).message);
    process.exit(1);
  }
}
