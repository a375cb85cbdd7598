import { useLocale } from '../locale/context.ts';
import { PhotoCheckPage, type PhotoCheckProps } from './PhotoCheckPage.tsx';

interface Props extends PhotoCheckProps {
  imageUri: string;
  video?: boolean;
  /** Chooses the texts. */
  mediaType?: string;
}

const texts: Record<string, [title: string, retake: string]> = {
  photo: ['checkYourPhoto', 'retakePhoto'],
  video: ['checkYourVideo', 'retakeVideo'],
};

export function KycPhotoCheck({ imageUri, video = false, mediaType = 'photo', ...rest }: Props) {
  const { t } = useLocale();
  const [title, retake] = texts[mediaType] ?? ['checkYourContent', 'changeContent'];
  return <PhotoCheckPage {...rest} uri={imageUri} isVideo={video} title={t(title)} retakeText={t(retake)} />;
}
