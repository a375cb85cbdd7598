import { MarketsScreen } from './MarketsScreen.tsx';

/** The markets as a page of the More tab. */
export function MarketsTabWrapper() {
  return <MarketsScreen />;
}
