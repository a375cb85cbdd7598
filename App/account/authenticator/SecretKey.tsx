import { StyleSheet, View } from 'react-native';
import { selectAccessTokenUser } from '../../core/auth/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { useHiddenScreen } from '../../device/secureScreen.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { QRCode } from '../../ui/images/QRCode.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useCopy } from '../../ui/utils/useCopy.ts';
import { getAuthenticatorAddress } from './address.ts';

interface Props {
  /** Empty until the server has sent it: then there is nothing to scan or to copy. */
  seed: string;
  /** Of the QR code. */
  size: number;
}

/** The key of a new authenticator, to be scanned or copied. It is shown here and nowhere else, and never kept. */
export function SecretKey({ seed, size }: Props) {
  const [styles, { foreground, up }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const email = useAppSelector((state) => selectTovraUser(state)?.email ?? selectAccessTokenUser(state)?.email);
  const [copy, isCopied] = useCopy(seed);
  useHiddenScreen();
  return (
    <View style={styles.box}>
      <View style={styles.ground}>
        <QRCode
          value={seed && getAuthenticatorAddress(seed, email)}
          size={size}
          label={t('security.scanQRCopySecretToAuthenticatorApp')}
        />
      </View>
      <Touchable disabled={!seed} onPress={copy} style={[styles.copy, !seed && styles.disabled]}>
        <VLText role={isCopied ? 'status' : undefined} textStyle="pBold" color={isCopied ? up : foreground}>
          {t(isCopied ? 'form.Copied' : 'security.copySecretKey')}
        </VLText>
        <Icon name={isCopied ? 'Checkmark' : 'Copy'} size={16} color={isCopied ? up : foreground} />
      </Touchable>
    </View>
  );
}

const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    box: { alignItems: 'center', gap: space[16] },
    // Cameras need a light margin around the code.
    ground: { padding: space[16], borderRadius: radius.card, backgroundColor: colors.foreground2 },
    copy: { flexDirection: 'row', alignItems: 'center', gap: space[8] },
    disabled: { opacity: 0.3 },
  });
