import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { FileRecord } from '../../device/files.ts';
import { LeftArrowThin } from '../../images/LeftArrowThin.tsx';
import { RightArrowThin } from '../../images/RightArrowThin.tsx';
import { Touchable } from '../buttons/Touchable.tsx';
import { useLocale } from '../locale/context.ts';
import { cardWell, radius, space } from '../theme/space.ts';
import { PhotoCheckPage, type PhotoCheckProps } from './PhotoCheckPage.tsx';

interface Props extends PhotoCheckProps {
  fileArray?: FileRecord[] | null;
}

/** Several files, one at a time; after the last comes the first. */
export function KycPhotoMultipleCheck({ fileArray, ...rest }: Props) {
  const { t } = useLocale();
  const [position, setPosition] = useState(0);
  const files = Array.isArray(fileArray) ? fileArray : [];
  const file = files[position % files.length];
  if (!file) return null;
  const move = (by: number) => setPosition((position + by + files.length) % files.length);
  return (
    <PhotoCheckPage
      {...rest}
      key={file.uri}
      uri={file.uri}
      isVideo={file.type.startsWith('video')}
      title={t('checkYourContent')}
      retakeText={t('changeContent')}
    >
      <Touchable aria-label={t('previous')} onPress={() => move(-1)} style={[styles.arrow, { left: 8 }]}>
        <LeftArrowThin />
      </Touchable>
      <Touchable aria-label={t('form.next')} onPress={() => move(1)} style={[styles.arrow, { right: 8 }]}>
        <RightArrowThin />
      </Touchable>
    </PhotoCheckPage>
  );
}

const styles = StyleSheet.create({
  arrow: {
    position: 'absolute',
    top: '50%',
    width: 44,
    height: 44,
    marginTop: -22,
    paddingVertical: space[4],
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    // White arrows on a white page of paper.
    backgroundColor: cardWell,
  },
});
