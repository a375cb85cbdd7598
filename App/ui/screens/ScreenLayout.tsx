import { type ReactNode, Suspense } from 'react';
import { Arriving } from '../controls/Arriving.tsx';
import { ScreenHeader } from '../headers/ScreenHeader.tsx';
import { SafeAreaScreen } from './SafeAreaScreen.tsx';

const LateScreen = () => (
  <Arriving>
    <SafeAreaScreen>
      <ScreenHeader />
    </SafeAreaScreen>
  </Arriving>
);

/** Around each screen of a stack. Who waits long for one can go back. */
export const ScreenLayout = ({ children }: { children: ReactNode }) => (
  <Suspense fallback={<LateScreen />}>{children}</Suspense>
);
