// Reloads on change: Metro serves the app, the sandbox beside it answers for the servers.
import { spawn } from 'node:child_process';

const port = process.env.SANDBOX_PORT ?? '4100';
const at = (path) => `http://127.0.0.1:${port}${path}`;
const children = [
  spawn('node', ['--watch', 'sandbox/app.ts'], { stdio: 'inherit', env: { ...process.env, PORT: port } }),
  spawn('expo', ['start', '--web'], {
    stdio: 'inherit',
    env: {
      EXPO_PUBLIC_ENV_NAME: 'development',
      EXPO_PUBLIC_DOTCOM_URL: at('/www'),
      EXPO_PUBLIC_PLATFORM_API_URL: at('/platform'),
      EXPO_PUBLIC_PLATFORM_WEBSOCKET_URL: at('/platform'),
      EXPO_PUBLIC_VFS_MEDIA_URL: at('/media'),
      EXPO_PUBLIC_TOVRA_COM_URL: at('/com'),
      EXPO_PUBLIC_TOVRA_US_URL: at('/us'),
      EXPO_PUBLIC_MESSARI_URL: at('/messari'),
      EXPO_PUBLIC_TRANSLATE_URL: at('/translate'),
      EXPO_PUBLIC_PLACEHOLDER_PICTURE_URL: at('/media/placeholder'),
      ...process.env,
    },
  }),
];
const stop = () => {
  for (const child of children) child.kill();
};
for (const child of children) child.on('exit', stop);
process.on('SIGINT', stop);
process.on('SIGTERM', stop);
