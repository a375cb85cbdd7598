// For measurements that need the app's own modules: `vitest run --config bench/vitest.config.ts`
import { defineConfig } from 'vitest/config';
import app from '../vitest.config.ts';

export default defineConfig({
  ...app,
  root: `${import.meta.dirname}/..`,
  test: { ...app.test, include: ['bench/store.ts', 'bench/form.tsx'], fileParallelism: false },
});
