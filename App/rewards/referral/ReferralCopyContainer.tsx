import { StyleSheet, View } from 'react-native';
import { usePlatforms } from '../../account/platform/usePlatforms.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { generateReferralDeepLink } from '../../shell/open/linkFormats.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { QRCode } from '../../ui/images/QRCode.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useCopy } from '../../ui/utils/useCopy.ts';
import { useReferralLink } from './referralLink.ts';

interface Props {
  /** What is copied. */
  value: string;
  /** What is shown in its place. */
  displayedValue?: string;
  loading: boolean;
}

/** The user's code: a tap copies the link that stands for it, and a camera reads it from the screen. */
export function ReferralCopyContainer({ value, displayedValue = value, loading }: Props) {
  const { foreground, text2, up } = useThemeColors();
  const { t } = useLocale();
  const region = usePlatforms()[useAppSelector(selectTovraRegion)].name;
  const link = useReferralLink() ?? generateReferralDeepLink(displayedValue);
  const [copy, isCopied] = useCopy(value);

  const label = t('rewards.myReferralCodeWithRegion', { region });
  // Codes of the exchange are numbers, and short.
  const letterSpacing = /[a-z]/i.test(displayedValue) ? 0 : isSmall() ? 4 : 6;
  return (
    <View style={styles.row}>
      <Touchable aria-label={`${label} ${loading ? '' : displayedValue}`} onPress={copy} style={styles.code}>
        <VLText textStyle="small" color={text2}>
          {label}
        </VLText>
        <VLText textStyle="H5" color={foreground} numberOfLines={1} adjustsFontSizeToFit style={{ letterSpacing }}>
          {loading ? ' ' : displayedValue}
        </VLText>
        <View role="status" aria-hidden={!isCopied} style={[styles.copied, !isCopied && styles.hidden]}>
          <VLText textStyle="small" color={up}>
            {t('form.Copied')}
          </VLText>
          <Icon name="Checkmark" size={16} color={up} />
        </View>
      </Touchable>
      <View style={styles.qr}>
        <QRCode value={loading ? '' : link} size={90} label={label} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space[16] },
  code: { flex: 1, gap: space[4] },
  copied: { flexDirection: 'row', alignItems: 'center', gap: space[4] },
  hidden: { opacity: 0 },
  // Cameras need a light margin.
  qr: { padding: space[12], borderRadius: radius.chip, backgroundColor: '#FFFFFF' },
});
