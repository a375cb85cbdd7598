import { type ReactNode, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { changeAppSettings } from '../../core/appSettings/actions.ts';
import { selectAlphaLoggingModeEnabled, selectAlphaProductionModeEnabled } from '../../core/appSettings/selectors.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { resetAppSettings, resetPersistedStorage, toggleForceProductionAPIs } from '../../core/store/maintenance.ts';
import { showAlert } from '../../device/alert';
import { resetNavigator } from '../../shell/open/mainNav.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { Switch } from '../../ui/controls/Switch';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { GenericRow } from '../../ui/rows/GenericRow.tsx';
import { RowTexts } from '../../ui/rows/RowTexts.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { Portal } from '../../ui/utils/Portal.tsx';

function Row({ text, onPress, children }: { text: string; onPress?: () => void; children: ReactNode }) {
  const { color8 } = useThemeColors();
  return (
    <GenericRow iconDescriptor={<Icon name="error" size={24} color={color8} />} iconAction={children} onPress={onPress}>
      <RowTexts text={text} />
    </GenericRow>
  );
}

/** For whoever tests the app. Stands in development and staging builds; most of it cannot be undone. */
export function AlphaTestingSettings() {
  const { tLegacy } = useLocale();
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const dispatch = useAppDispatch();
  const isInProduction = useAppSelector(selectAlphaProductionModeEnabled);
  const isLogging = useAppSelector(selectAlphaLoggingModeEnabled);
  // What the switches show until the question about them is answered.
  const [showsProduction, setShowsProduction] = useState(isInProduction);
  const [showsLogging, setShowsLogging] = useState(isLogging);
  const [isBusy, setIsBusy] = useState(false);

  const confirm = (text: string, action: string, onConfirm: () => void, onCancel?: () => void) =>
    showAlert(`${tLegacy('wait')} ✋`, tLegacy(text), [
      { text: tLegacy('buttons_cancel'), style: 'cancel', onPress: onCancel },
      { text: tLegacy(action), style: 'destructive', onPress: onConfirm },
    ]);
  const run = async (operation: Thunk<boolean | Promise<boolean>>, then?: () => void) => {
    setIsBusy(true);
    const isDone = await dispatch(operation);
    setIsBusy(false);
    if (isDone) then?.();
    else showVLErrorBanner({ message: tLegacy('online_status_something_went_wrong') });
  };

  const switchProduction = (next: boolean) => {
    setShowsProduction(next);
    confirm(
      'alpha_testing_this_is_a_destructive_action',
      isInProduction ? 'alpha_testing_production_mode_disable' : 'alpha_testing_production_mode_enable',
      () => void run(toggleForceProductionAPIs()),
      () => setShowsProduction(isInProduction),
    );
  };
  const switchLogging = (next: boolean) => {
    setShowsLogging(next);
    const store = (alphaLoggingMode: boolean) => void dispatch(changeAppSettings({ alphaLoggingMode }));
    if (isLogging) return store(false);
    confirm(
      'alpha_testing_logging_mode_warning',
      'alpha_testing_logging_mode_enable',
      () => store(true),
      () => setShowsLogging(isLogging),
    );
  };
  const next = <Icon name="Next" flush="right" size={24} color={text2} />;
  return (
    <View style={styles.panel}>
      <VLText role="heading" textStyle="H5" color={foreground} style={styles.heading}>
        {tLegacy('alpha_testing')}
      </VLText>
      <Row text={tLegacy('alpha_testing_production_mode')}>
        <Switch
          aria-label={tLegacy('alpha_testing_production_mode')}
          value={showsProduction}
          onValueChange={switchProduction}
        />
      </Row>
      <Row text={tLegacy('alpha_testing_logging_mode')}>
        <Switch aria-label={tLegacy('alpha_testing_logging_mode')} value={showsLogging} onValueChange={switchLogging} />
      </Row>
      <Row
        text={tLegacy('alpha_testing_reset_storage')}
        onPress={() =>
          confirm(
            'alpha_testing_this_is_a_destructive_action',
            'alpha_testing_reset_storage',
            () => void run(resetPersistedStorage(), resetNavigator),
          )
        }
      >
        {next}
      </Row>
      <Row
        text={tLegacy('alpha_testing_reset_app_settings')}
        onPress={() =>
          confirm(
            'alpha_testing_this_is_a_destructive_action_reset',
            'alpha_testing_reset_app_settings',
            () => void run(resetAppSettings(), resetNavigator),
          )
        }
      >
        {next}
      </Row>
      {isBusy && (
        <Portal>
          <View style={styles.cover}>
            <ActivityIndicator size="large" color={foreground} />
          </View>
        </Portal>
      )}
    </View>
  );
}

const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    panel: { margin: space[16], paddingVertical: space[16], borderRadius: radius.card, backgroundColor: colors.rules },
    heading: { marginHorizontal: edge.text },
    cover: {
      ...StyleSheet.absoluteFill,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: `${colors.background}88`,
    },
  });
