import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { environment } from '../../core/environment.ts';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { useOpenUrlInAppBrowser } from '../../shell/open/browser.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { ApiKeyModal } from './ApiKeyModal.tsx';
import { ApiKeysList } from './ApiKeysList.tsx';
import { clearNewApiKey, createNewApiKey, getAllApiKeys } from './actions.ts';

export function ApiKeysScreen() {
  const { t } = useLocale();
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  const region = useAppSelector(selectTovraRegion);
  const openDocs = useOpenUrlInAppBrowser(environment.tovraSites[region].apiDocsUrl);
  const [isShown, show, hide] = useModalState();
  const [isCreating, setIsCreating] = useState(false);

  /** From then on nobody can read the secret any more. */
  const forgetKey = useEffectEvent(() => void dispatch(clearNewApiKey()));
  useEffect(() => () => forgetKey(), []);

  const create = useAsyncCallbackWithLock(async () => {
    if (session === null) return;
    setIsCreating(true);
    const answer = await dispatch(createNewApiKey());
    setIsCreating(false);
    if (!answer.error) show();
    // Without an answer there may be a key all the same.
    await dispatch(getAllApiKeys());
  });
  return (
    <SafeAreaScreen>
      <ScreenHeader title={t('apiKeys.apiKeys')} />
      <View style={styles.title}>
        <VLText role="heading" textStyle="H4" color={foreground}>
          {t('apiKeys.keys')}
        </VLText>
        <Touchable aria-label={t('learnMore')} hitSlop={10} onPress={openDocs}>
          <Icon name="info" size={24} color={text2} />
        </Touchable>
      </View>
      <ApiKeysList />
      <View style={styles.button}>
        <Button
          size={ButtonSize.small}
          variant={ButtonVariant.purple}
          loading={isCreating}
          onPress={() => void create()}
        >
          {t('apiKeys.createReadOnlyApiKey')}
        </Button>
      </View>
      <ApiKeyModal
        visible={isShown}
        dismiss={() => {
          forgetKey();
          hide();
        }}
      />
    </SafeAreaScreen>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    title: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      marginVertical: space[16],
      marginHorizontal: small ? edge.box : edge.text,
    },
    button: { height: 48, marginVertical: space[16], marginHorizontal: edge.box },
  });
