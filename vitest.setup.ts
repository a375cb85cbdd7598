import { configure } from '@testing-library/react';
import { vi } from 'vitest';

// Whoever waits for something gives up after a second by itself, which a busy machine needs for a screen. What comes
// in time is not waited for any longer.
const PATIENCE = 20_000;

configure({ asyncUtilTimeout: PATIENCE });
const { waitFor } = vi;
vi.waitFor = (callback, options = PATIENCE) => waitFor(callback, options);
