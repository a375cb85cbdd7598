import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useMFAType } from '../../account/useMFAType.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { requestSmsCode } from '../../core/tovraUser/actions.ts';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { useEnableMFAModal } from '../../shell/open/enableMFAModal.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { SlideToSubmit } from '../../ui/inputs/SlideToSubmit.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';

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

interface Props extends ReviewPageProps {
  /** Asks for the mail with a code, for those whose second factor that is. */
  mail: () => Promise<{ error?: boolean }>;
  /** To the page that waits for the mailed link, or asks for a code. */
  onConfirm: (isMailed: boolean) => void;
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
}: Props) {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const navigation = useNavigation();
  const mfa = useMFAType();
  const [, showMFAPrompt] = useEnableMFAModal();
  const [isMailing, setIsMailing] = useState(false);

  const confirm = async () => {
    if (!mfa) return showMFAPrompt(true);
    if (mfa === TOVRA_MFA.EMAIL) {
      setIsMailing(true);
      const { error } = await mail();
      setIsMailing(false);
      // Whoever went back meanwhile may be changing the address.
      if (!error && navigation.isFocused()) onConfirm(true);
      return;
    }
    if (mfa === TOVRA_MFA.SMS) void dispatch(requestSmsCode());
    onConfirm(false);
  };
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
            onSubmit={confirm}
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
