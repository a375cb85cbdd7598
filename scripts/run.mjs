import { spawnSync } from 'node:child_process';

/** Runs a command as npm scripts do. When it fails it has said why: this adds what can be done, and ends with its code. */
export function run(command, { settings = {}, advice = '' } = {}) {
  const { status } = spawnSync(command, { shell: true, stdio: 'inherit', env: { ...process.env, ...settings } });
  if (status === 0) return;
  if (advice) console.error(advice);
  process.exit(status ?? 1);
}
