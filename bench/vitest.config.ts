// For measurements that need the app's own modules: `vitest run --config bench/vitest.config.ts`
import { defineConfig } from 'vitest/config';
import app from '../vitest.config.ts';

// Its projects name the tests' own files.
const { projects: _tests, ...settings } = app.test ?? {};

export default defineConfig({
  ...app,
  root: `${import.meta.dirname}/..`,
  test: { ...settings, pool: 'vmThreads', include: ['bench/store.ts', 'bench/form.tsx'], fileParallelism: false },
});
