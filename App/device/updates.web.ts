import type { AppUpdate } from './updates.ts';

export type { AppUpdate };

// The browser has the newest code after each reload. The development page offers updates, so that the way can be tried.

let offered: AppUpdate | null = null;
export const offerUpdate = (update: AppUpdate | null) => {
  offered = update;
};

export const checkForUpdate = async (_deploymentKey: string): Promise<AppUpdate | null> => offered;

export async function downloadUpdate(onProgress?: (part: number) => void): Promise<void> {
  for (let part = 0; part <= 1; part += 0.1) {
    onProgress?.(part);
    await new Promise((resolve) => setTimeout(resolve, 150));
  }
  offered = null;
}

export const restartApp = async (): Promise<void> => location.reload();
