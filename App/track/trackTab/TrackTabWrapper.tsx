import { TrackTab } from './TrackTab.tsx';

/** The More tab's page "track". */
export const TrackTabWrapper = () => <TrackTab />;
