import { showVLErrorBanner } from './banner.ts';

export const useShowErrorBanner = () => showVLErrorBanner;
