// Every measurement, one after the other. Those that miss their limit are named at the end.
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';

const inBrowser = new Set(['charts.ts', 'scroll.ts', 'start.ts']);
const inTests = new Set(['store.ts', 'form.tsx', 'vitest.config.ts']);
const scripts = readdirSync(import.meta.dirname).filter(
  (file) => file.endsWith('.ts') && file !== 'run.ts' && !inTests.has(file) && !inBrowser.has(file),
);

const missed: string[] = [];
const run = (command: string, ...words: string[]) => {
  const { status } = spawnSync(command, words, { stdio: 'inherit' });
  if (status) missed.push(words.at(-1) ?? command);
};

run('vitest', 'run', '--config', 'bench/vitest.config.ts');
for (const file of [...scripts, ...inBrowser]) run('node', `bench/${file}`);

if (missed.length) {
  console.error(`Missed: ${missed.join(', ')}`);
  process.exitCode = 1;
}
