import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import type { FileRecord } from '../../device/files.ts';
import { useForm } from '../form/useForm.ts';
import { KycPhoto } from './KycPhoto.tsx';
import { KycPhotoCheck } from './KycPhotoCheck.tsx';

interface PhotoProps extends Omit<ComponentProps<typeof KycPhoto>, 'value' | 'onChange'> {
  /** The form field that holds the photo. */
  field: string;
  /** Goes on to the page that checks it. */
  onTaken: () => void;
}

/** Takes a photo into the form. One that is there already is shown in place of the camera. */
export function PhotoPage({ field, onTaken, ...camera }: PhotoProps) {
  const [photo, , setPhoto] = useForm<FileRecord | null | undefined>(field);
  return (
    <KycPhoto
      {...camera}
      value={photo?.uri}
      onChange={(taken) => {
        setPhoto(taken);
        onTaken();
      }}
    />
  );
}

/** The user's face, with the document in hand: nothing that was photographed earlier. */
export const SelfiePhotoPage = (props: Pick<PhotoProps, 'onTaken'>) => (
  <PhotoPage
    {...props}
    field="selfieImage"
    photoName="selfie"
    textTranslationKey="kyc.selfiePhotoInstruction"
    initialCameraType="front"
    showChangeCamera={false}
    showPhotoLibrary={false}
    horizontalMargin={60}
  />
);

interface CheckProps extends Omit<ComponentProps<typeof KycPhotoCheck>, 'imageUri' | 'onRetakePhoto'> {
  field: string;
}

/** Shows the form's photo large. To take it anew leads back to the camera. */
export function PhotoCheck({ field, ...page }: CheckProps) {
  const { goBack } = useNavigation();
  const [photo, , setPhoto] = useForm<FileRecord | null | undefined>(field);
  return (
    <KycPhotoCheck
      {...page}
      imageUri={photo?.uri ?? ''}
      onRetakePhoto={() => {
        setPhoto(null);
        goBack();
      }}
    />
  );
}
