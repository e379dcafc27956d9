import { spawn, type ChildProcess } from 'node:child_process';
import path from 'node:path';

export const PROJECT = path.join(__dirname, '..');
export const EXPO_CLI = path.join(PROJECT, 'node_modules/expo/bin/cli');

// The project's packages are fixed by its lock file, so the tool has nothing to ask of the internet.
export const EXPO_ENVIRONMENT = { ENV: 'local', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

export function startExpo(args: string[], project = PROJECT): ChildProcess {
  return spawn(process.execPath, [EXPO_CLI, ...args], {
    cwd: project,
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { ...EXPO_ENVIRONMENT, ...process.env },
  });
}

/** Bundles a project, by default the app, for the platforms into one folder, on all cores or on BUNDLE_WORKERS. */
export function exportApp(platforms: ('web' | 'android' | 'ios')[], folder: string, project?: string): Promise<void> {
  const args = [
    'export',
    '--output-dir',
    path.resolve(folder),
    ...platforms.flatMap((platform) => ['--platform', platform]),
    ...(process.env.BUNDLE_WORKERS ? ['--max-workers', process.env.BUNDLE_WORKERS] : []),
  ];
  return new Promise((resolve, reject) => {
    startExpo(args, project)
      .once('error', reject)
      .once('exit', (code) => {
        if (code === 0) resolve();
        else reject(new Error(`The ${platforms.join(' and ')} bundle failed: see above`));
      });
  });
}
