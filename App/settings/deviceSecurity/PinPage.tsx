import type { ComponentProps, ReactNode } from 'react';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { space } from '../../ui/theme/space.ts';
import { PinEntry } from '../appLock/PinEntry.tsx';

/** `children` are prompts over the page. */
export function PinPage({ children, ...entry }: ComponentProps<typeof PinEntry> & { children?: ReactNode }) {
  return (
    <SafeAreaScreen setInsets={{ top: true, bottom: space[24] }}>
      <ScreenHeader />
      <PinEntry {...entry} />
      {children}
    </SafeAreaScreen>
  );
}
