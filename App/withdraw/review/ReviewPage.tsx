import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '../../ui/buttons/Button.tsx';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { SlideToSubmit } from '../../ui/inputs/SlideToSubmit.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { type CodeRequest, useCodeRequest } from '../useCodeRequest.ts';

export interface ReviewPageProps {
  title: string;
  showBackArrow?: boolean;
  sliderTextTranslationKey?: string;
  /** Nothing can be sent without an amount. */
  isOff?: boolean;
  /** In place of the slide, leads to where the amount is asked for. */
  enterAmount?: () => void;
  children: ReactNode;
}

/** Everything at a glance before it leaves. The slide asks for the code that proves the user's second factor. */
export function ReviewPage({
  title,
  showBackArrow,
  sliderTextTranslationKey,
  isOff = false,
  enterAmount,
  children,
  mail,
  onConfirm,
}: ReviewPageProps & CodeRequest) {
  const { t } = useLocale();
  const { askForCode, isMailing } = useCodeRequest({ mail, onConfirm });
  return (
    <SafeAreaScreen>
      <ScreenHeader title={title} showBackArrow={showBackArrow} showDismiss />
      <ScrollView style={styles.rows}>{children}</ScrollView>
      {enterAmount ? (
        <View style={[styles.end, styles.button]}>
          <Button onPress={enterAmount}>{t('enterAmount')}</Button>
        </View>
      ) : (
        <View style={[styles.end, (isOff || isMailing) && styles.off]}>
          <SlideToSubmit
            disabled={isOff || isMailing}
            sliderTextTranslationKey={sliderTextTranslationKey}
            onSubmit={askForCode}
          />
        </View>
      )}
      <LoadingIndicator loading={isMailing} />
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  rows: { flex: 1 },
  end: { marginHorizontal: edge.box, marginVertical: space[16] },
  button: { height: isSmall() ? 52 : 64 },
  off: { opacity: 0.4 },
});
