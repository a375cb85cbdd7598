import { StyleSheet, View } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { createRowStyles } from '../../ui/rows/GenericRow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { spell } from './spell.ts';

interface Props {
  address: string;
  /** Under which it stands in the address book. */
  name?: string;
}

/** Where coins go, whole and in groups that can be compared: nobody gets back what has left for a wrong address. */
export function AddressRow({ address, name }: Props) {
  const [row, { foreground, text2 }] = useThemedStyles(createRowStyles);
  const { t } = useLocale();
  const groups = Array.from({ length: Math.ceil(address.length / 4) }, (_, index) => ({
    start: index * 4,
    text: address.slice(index * 4, index * 4 + 4),
  }));
  return (
    <View style={row.inset}>
      <View style={[styles.row, row.ruleBelow]}>
        <View style={styles.line}>
          <VLText textStyle="p" color={text2}>
            {t('To')}
          </VLText>
          {name && (
            <VLText textStyle="p" color={text2} textAlign="right" numberOfLines={1} style={styles.name}>
              {name}
            </VLText>
          )}
        </View>
        <View accessible role="group" aria-label={spell(address)} style={styles.address}>
          {groups.map(({ start, text }) => (
            <VLText key={start} aria-hidden textStyle="pBold" color={foreground} style={styles.group}>
              {text}
            </VLText>
          ))}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: space[12], paddingVertical: isSmall() ? space[12] : space[16] },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: space[16] },
  name: { flexShrink: 1 },
  address: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space[4] },
  // Six in a row, unless their letters are wide.
  group: { minWidth: `${100 / 6}%`, paddingRight: space[8], fontVariant: ['tabular-nums'] },
});
