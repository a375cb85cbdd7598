import { StyleSheet, View } from 'react-native';
import { normalizeIsoDate } from '../../../core/dates.ts';
import { useAppSelector } from '../../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../../core/tovraUser/selectors.ts';
import { TovraIcon } from '../../../images/TovraIcon.tsx';
import { TovraUSIcon } from '../../../images/TovraUSIcon.tsx';
import { useLocale } from '../../../ui/locale/context.ts';
import { textStyles } from '../../../ui/text/textStyles.ts';
import { VLLinkText } from '../../../ui/text/VLLinkText.tsx';
import { VLText } from '../../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../../ui/theme/palettes.ts';
import { radius, space } from '../../../ui/theme/space.ts';
import { useThemedStyles } from '../../../ui/theme/useThemedStyles.ts';
import type { SupportMessageRecord } from '../types.ts';

/** The user's own words are filled, the desk's outlined and signed. */
export function SupportMessage({ message }: { message: SupportMessageRecord }) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t, formatDateTime } = useLocale();
  const isUs = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  const { authorIsCustomer: isOwn, uploadedFileName: name } = message;
  const text = message.message?.trim();
  const Mark = isUs ? TovraUSIcon : TovraIcon;
  return (
    <View style={[styles.bubble, isOwn ? styles.own : styles.desk]}>
      <View style={styles.head}>
        {!isOwn && <Mark width={20} height={18} />}
        <VLText textStyle="xs" color={colors.foreground} style={styles.time}>
          {formatDateTime(normalizeIsoDate(message.time), 'lll')}
        </VLText>
      </View>
      {!!name && (
        <VLText textStyle="small" color={colors.text2}>
          {t('support.fileName', { name })}
        </VLText>
      )}
      {!!text && (
        <VLLinkText url style={[textStyles.p, { color: colors.foreground }]}>
          {text}
        </VLLinkText>
      )}
    </View>
  );
}

const createStyles = ({ rules, ui1 }: ThemeColors) =>
  StyleSheet.create({
    bubble: { maxWidth: '85%', gap: space[4], padding: space[16], borderRadius: radius.card },
    own: { alignSelf: 'flex-end', backgroundColor: rules },
    desk: { alignSelf: 'flex-start', borderWidth: 1, borderColor: ui1 },
    head: { flexDirection: 'row', alignItems: 'center', gap: space[8] },
    time: { opacity: 0.5 },
  });
