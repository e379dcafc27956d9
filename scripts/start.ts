import { announce } from './announce';
import { startExpo } from './expo';
import { findFreePort } from './ports';

const FIRST_BUNDLER_PORT = 8081;

announce(async () => {
  const bundlerPort = await findFreePort(FIRST_BUNDLER_PORT);
  const bundler = startExpo(['start', '--port', String(bundlerPort)]);
  bundler.once('exit', (code) => process.exit(code ?? 1));
  process.once('exit', () => bundler.kill());
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => process.exit(0));
  await answers(`http://localhost:${bundlerPort}/status`);
  return { bundlerPort };
});

async function answers(url: string) {
  for (;;) {
    const response = await fetch(url).catch(() => null);
    if (response?.ok) return;
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
}
