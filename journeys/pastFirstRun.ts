import type { BrowserContext, Page } from '@playwright/test';
import { migrationVersion } from '../App/core/store/migrations.ts';

/** Whoever opens the app for the first time has been through the pages of the first start, and knows the coach marks. */
export const beginPastFirstRun = (where: BrowserContext | Page) =>
  where.addInitScript((version) => {
    // Frames without an address of their own have no database.
    if (!location.protocol.startsWith('http') || location.origin === 'null') return;
    const opening = indexedDB.open('vellarin', 1);
    // Only at the first visit. The app waits for its turn.
    opening.onupgradeneeded = () => {
      const state = opening.result.createObjectStore('state');
      opening.result.createObjectStore('keys');
      const onboarding = {
        dismissedOnboardingPrompt: true,
        finishedInvestOnboardingTutorial: true,
        finishedTrackOnboardingTutorial: true,
      };
      state.put(JSON.stringify(onboarding), 'root.onboarding.0');
      state.put(JSON.stringify({ at: 1, version, slots: { onboarding: 0 } }), 'root.index.0');
    };
    opening.onsuccess = () => opening.result.close();
  }, migrationVersion);
