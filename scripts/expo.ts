import { spawn, type ChildProcess } from 'node:child_process';
import path from 'node:path';

export const PROJECT = path.join(__dirname, '..');

// The project's packages are fixed by its lock file, so the tool has nothing to ask of the internet.
const ENVIRONMENT = { ENV: 'local', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

export function startExpo(args: string[]): ChildProcess {
  return spawn(process.execPath, [path.join(PROJECT, 'node_modules/expo/bin/cli'), ...args], {
    cwd: PROJECT,
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { ...ENVIRONMENT, ...process.env },
  });
}

/** Bundles the app for the platforms into one folder. */
export function exportApp(platforms: ('web' | 'android' | 'ios')[], folder: string): Promise<void> {
  const args = ['export', '--output-dir', folder, ...platforms.flatMap((platform) => ['--platform', platform])];
  return new Promise((resolve, reject) => {
    startExpo(args).once('error', reject).once('exit', (code) => {
      if (code === 0) resolve();
      else reject(new Error(`The ${platforms.join(' and ')} bundle failed: see above`));
    });
  });
}
