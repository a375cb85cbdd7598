import { execFileSync } from 'node:child_process';
import { chmodSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { delimiter } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';

test('what is saved while a build runs is in the next one, and then nothing is left to build', () => {
  const cwd = mkdtempSync(`${tmpdir()}/build-`);
  onTestFinished(() => rmSync(cwd, { recursive: true }));
  // In place of Expo: reads the app, and is slow to write it.
  mkdirSync(`${cwd}/App`);
  writeFileSync(`${cwd}/App/text`, 'old');
  writeFileSync(
    `${cwd}/expo`,
    `#!/bin/sh
mkdir -p dist-test && cp App/text dist-test/text && sleep 0.1
[ -e saved ] || { touch saved; printf new > App/text; }
sleep 0.1; echo built >> builds; touch dist-test/metadata.json`,
  );
  chmodSync(`${cwd}/expo`, 0o755);
  const env = { ...process.env, PATH: `${cwd}${delimiter}${process.env.PATH}` };
  for (let time = 0; time < 3; time++)
    execFileSync('node', [`${import.meta.dirname}/build.mjs`, 'test'], { cwd, env, stdio: 'inherit' });
  expect(readFileSync(`${cwd}/dist-test/text`, 'utf8')).toBe('new');
  expect(readFileSync(`${cwd}/builds`, 'utf8')).toBe('built\nbuilt\n');
});
