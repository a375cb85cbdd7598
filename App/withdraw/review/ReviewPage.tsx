import { type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { SlideToSubmit } from '../../ui/inputs/SlideToSubmit.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { type CodeRequest, useCodeRequest } from '../useCodeRequest.ts';

export interface ReviewPageProps {
  title: string;
  showBackArrow?: boolean;
  sliderTextTranslationKey?: string;
  /** Nothing can be sent yet. */
  isOff?: boolean;
  /** The asset of which nobody has said yet how much: in place of the slide, a button leads to where that is asked. */
  lacksAmountOf?: string;
  children: ReactNode;
}

/** Everything at a glance before it leaves. The slide asks for the code that proves the user's second factor. */
export function ReviewPage({
  title,
  showBackArrow,
  sliderTextTranslationKey,
  isOff = false,
  lacksAmountOf,
  children,
  mail,
  onConfirm,
}: ReviewPageProps & CodeRequest) {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const dismiss = useDismiss();
  // What is there now tells later whether something has left: see `watchLeaving`.
  useEffect(() => {
    dispatch(unasked(getBalances()));
  }, [dispatch]);
  const { askForCode, isMailing } = useCodeRequest({ mail, onConfirm });
  const enterAmount = (assetSymbol: string) => {
    dismiss?.();
    mainNav.navigate('SendAmount', { assetSymbol });
  };
  return (
    <SafeAreaScreen>
      <ScreenHeader title={title} showBackArrow={showBackArrow} showDismiss />
      <ScrollView style={styles.rows}>{children}</ScrollView>
      {lacksAmountOf ? (
        <View style={[styles.end, styles.button]}>
          <Button onPress={() => enterAmount(lacksAmountOf)}>{t('enterAmount')}</Button>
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
