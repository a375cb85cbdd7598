import { KycPhotoCheck } from '../../../ui/pages/KycPhotoCheck.tsx';
import type { PhotoCheckProps } from '../../../ui/pages/PhotoCheckPage.tsx';

/** Plays the film back, and asks whether it will do. */
export const KycVideoCheck = ({ videoUri, ...page }: PhotoCheckProps & { videoUri: string }) => (
  <KycPhotoCheck {...page} video canPlay mediaType="video" imageUri={videoUri} />
);
