import { StyleSheet, View } from 'react-native';
import { normalizeIsoDate } from '../../core/dates.ts';
import type { ApiKeyRecord } from '../../core/tovraUser/types.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, heights, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useCopy } from '../../ui/utils/useCopy.ts';
import { columns } from './columns.ts';

const hidden = '****';

interface Props {
  record: ApiKeyRecord;
  onDelete: () => void;
}

/** A tap copies the key. Its secret was shown once, and never again. */
export function ApiKeyRow({ record: { key, createdAt, readOnly }, onDelete }: Props) {
  const { formatDateTime, t } = useLocale();
  const [styles, { foreground, rules, text2, up }] = useThemedStyles(createStyles);
  const [copy, isCopied] = useCopy(key, 1200);
  return (
    <View style={[styles.row, { borderColor: rules }]}>
      <Touchable onPress={copy} style={styles.texts}>
        <View style={columns.date}>
          <VLText textStyle="xs" color={text2}>
            {createdAt ? formatDateTime(normalizeIsoDate(createdAt), 'MMM DD, YYYY hh:mm a') : hidden}
          </VLText>
        </View>
        <View style={columns.key}>
          {isCopied ? (
            <View role="status" style={styles.copied}>
              <VLText textStyle="xsBold" color={up}>
                {t('form.Copied')}
              </VLText>
              <Icon name="Checkmark" size={16} color={up} />
            </View>
          ) : (
            <VLText textStyle="xsBold" color={foreground}>
              {key || hidden}
            </VLText>
          )}
        </View>
        <View style={columns.secret}>
          <VLText textStyle="xs" color={text2}>
            {hidden}
          </VLText>
        </View>
        <View style={columns.readOnly}>
          {readOnly && <Icon name="Checkmark1" size={20} color={up} aria-label={t('apiKeys.readOnly')} />}
        </View>
      </Touchable>
      <View style={columns.delete}>
        <Touchable aria-label={t('apiKeys.deleteKey')} onPress={onDelete} style={styles.delete}>
          <Icon name="remove" size={24} color={text2} flush="right" />
        </Touchable>
      </View>
    </View>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      marginHorizontal: small ? edge.box : edge.text,
      paddingVertical: space[12],
      borderTopWidth: 1,
    },
    // The widths of the columns in it, together.
    texts: { flex: 3.5, flexDirection: 'row', alignItems: 'center' },
    copied: { flexDirection: 'row', alignItems: 'center', gap: space[4] },
    delete: { width: heights.touch, height: heights.touch, alignItems: 'flex-end', justifyContent: 'center' },
  });
