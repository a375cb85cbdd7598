// Reloads on change: Metro serves the app, the sandbox beside it answers for the servers.
import { spawn } from 'node:child_process';
import { sandboxSettings } from './sandboxSettings.mjs';

const port = process.env.SANDBOX_PORT ?? '4100';
const start = (settings, command, ...words) =>
  spawn(command, words, { stdio: 'inherit', env: { ...process.env, ...settings } });
const children = [
  start({ PORT: port, APP_URL: 'http://localhost:8081' }, 'node', '--watch', 'sandbox/app.ts'),
  start(
    {
      EXPO_PUBLIC_ENV_NAME: 'development',
      EXPO_PUBLIC_SANDBOX_URL: `http://127.0.0.1:${port}`,
      ...sandboxSettings(),
    },
    'expo',
    'start',
    '--web',
  ),
];
const stop = () => {
  for (const child of children) child.kill();
};
for (const child of children) child.on('exit', stop);
process.on('SIGINT', stop);
process.on('SIGTERM', stop);
