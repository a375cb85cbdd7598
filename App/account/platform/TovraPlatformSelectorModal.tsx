/*
 * Offers both platforms in a bottom sheet, with a checkmark at the one in the store. A press
 * switches the store's region through `useChoosePlatform` and closes the sheet; there is no
 * separate step to confirm. Whether the sheet is visible belongs to the parent, which has to
 * answer `dismiss` by clearing `visible`.
 */
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { createRowStyles } from '../../ui/rows/GenericRow.tsx';
import { SettingsCheckmarkRow } from '../../ui/rows/SettingsCheckmarkRow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { PlatformIcon } from './PlatformIcon.tsx';
import { useChoosePlatform, usePlatforms } from './usePlatforms.ts';

interface Props {
  visible: boolean;
  /**
   * Called after a choice as well as when the sheet itself is closed, so it does not tell whether
   * the platform has changed.
   */
  dismiss: () => void;
  /** The key of the line under the title. */
  subtext?: string;
}

/** Changes the platform of the exchange that the app talks to. */
export function TovraPlatformSelectorModal({
  visible,
  dismiss,
  subtext = 'account.shouldMatchSelectionOnCreateAccount',
}: Props) {
  const { t } = useLocale();
  const [{ inset }, { foreground, text2 }] = useThemedStyles(createRowStyles);
  const current = useAppSelector(selectTovraRegion);
  const platforms = usePlatforms();
  const choosePlatform = useChoosePlatform();
  return (
    <BottomModal show={visible} dismiss={dismiss} label={t('account.changePlatform')}>
      <View style={[inset, styles.texts]}>
        <VLText role="heading" textStyle="H4" color={foreground}>
          {t('account.changePlatform')}
        </VLText>
        <VLText textStyle="p" color={text2}>
          {t(subtext)}
        </VLText>
      </View>
      {[TOVRA_REGIONS.TOVRA_US, TOVRA_REGIONS.TOVRA_COM].map((region) => (
        <SettingsCheckmarkRow
          key={region}
          selected={region === current}
          iconDescriptor={<PlatformIcon region={region} height={20} />}
          text={platforms[region].name}
          subText={platforms[region].note}
          onPress={() => {
            // Runs for the row that is already selected, too. The region then stays the same, but
            // the filter of the tradable lists still goes back to coins.
            choosePlatform(region);
            dismiss();
          }}
        />
      ))}
    </BottomModal>
  );
}

const styles = StyleSheet.create({
  texts: { gap: space[8], marginBottom: space[16] },
});
