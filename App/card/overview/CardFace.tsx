import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUserWhitelistEnabled } from '../../core/tovraUser/selectors.ts';
import { TovraLogoUS } from '../../images/TovraLogoUS.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useCopy } from '../../ui/utils/useCopy.ts';
import { getCardFace } from '../details.ts';
import type { SwipeCardDetailsRecord } from '../types.ts';

interface Props {
  details: SwipeCardDetailsRecord;
  isRevealed: boolean;
  isLocked: boolean;
  /** Its number is being replaced. */
  isUpdating: boolean;
}

/** The same in both themes, as a card is. */
const WHITE = '#FFFFFF';
const QUIET = 'rgba(255, 255, 255, 0.7)';

export function CardFace({ details, isRevealed, isLocked, isUpdating }: Props) {
  const { t } = useLocale();
  const { foreground } = useThemeColors();
  const isWhitelisting = useAppSelector(selectTovraUserWhitelistEnabled);
  const face = getCardFace(details, { isRevealed, isWhitelisting });
  return (
    <View style={styles.place}>
      <LinearGradient
        colors={['#4A4A55', '#1D1D24']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={[styles.card, isLocked && styles.locked]}
      >
        <View style={styles.mark}>
          <TovraLogoUS />
        </View>
        {isUpdating ? (
          <SwipeCardUpdating />
        ) : (
          <View style={styles.data}>
            <CardNumber
              number={face.number}
              copied={face.copied}
              isCopyOffered={face.isCopyOffered}
              isCopyAllowed={!isWhitelisting}
            />
            <View style={styles.details}>
              <Detail label={t('swipe.validThru')} value={face.expiry} />
              <Detail label={t('swipe.cvv')} value={face.cvv} />
            </View>
          </View>
        )}
      </LinearGradient>
      {isLocked && (
        // Not as pale as the card: this is what tells why it is.
        <View style={[styles.state, styles.lock]}>
          <Icon name="lock" size={16} color={foreground} />
          <VLText textStyle="smallBold" color={foreground}>
            {t('swipe.cardLocked')}
          </VLText>
        </View>
      )}
    </View>
  );
}

/** In place of number and CVV while the exchange issues a new one. */
export function SwipeCardUpdating() {
  const { t } = useLocale();
  return (
    <VLText textStyle="H5" color={WHITE}>
      {t('updating...')}
    </VLText>
  );
}

interface NumberProps {
  number: string;
  copied: string;
  isCopyOffered: boolean;
  isCopyAllowed: boolean;
}

function CardNumber({ number, copied, isCopyOffered, isCopyAllowed }: NumberProps) {
  const { t } = useLocale();
  const { up } = useThemeColors();
  const [copy, isCopied] = useCopy(copied);
  return (
    <Touchable
      disabled={!isCopyAllowed}
      onPress={copy}
      aria-label={`${t('swipe.number')}, ${number}`}
      style={styles.row}
    >
      <VLText
        textStyle="H5"
        color={WHITE}
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[styles.number, isCopied && styles.beside]}
      >
        {number}
      </VLText>
      {isCopied ? (
        <View style={styles.state}>
          <VLText textStyle="small" color={WHITE}>
            {t('form.Copied')}
          </VLText>
          <Icon name="Checkmark" size={16} color={up} />
        </View>
      ) : (
        isCopyOffered && <Icon name="Copy" size={20} color={WHITE} />
      )}
    </Touchable>
  );
}

const Detail = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.detail}>
    <VLText textStyle="xs" color={QUIET}>
      {label}
    </VLText>
    <VLText textStyle="pBold" color={WHITE}>
      {value}
    </VLText>
  </View>
);

const styles = StyleSheet.create({
  place: { marginHorizontal: space[16] },
  card: {
    minHeight: isSmall() ? 180 : 225,
    justifyContent: 'space-between',
    padding: space[24],
    borderRadius: radius.card,
  },
  locked: { opacity: 0.3 },
  mark: { alignSelf: 'flex-end' },
  lock: { position: 'absolute', top: space[24], left: space[24], height: 24 },
  state: { flexDirection: 'row', alignItems: 'center', gap: space[8] },
  data: { gap: space[16] },
  row: { flexDirection: 'row', alignItems: 'center', gap: space[12], minHeight: 44 },
  number: { flexShrink: 1, fontVariant: ['tabular-nums'] },
  beside: { flex: 1 },
  details: { flexDirection: 'row', gap: space[32] },
  detail: { gap: space[2] },
});
