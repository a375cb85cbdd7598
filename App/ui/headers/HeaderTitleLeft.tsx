/*
 * Draws a row with the title at the left and the action buttons at the right. The settings button
 * is always there and leaves its action to the caller. The support button comes and goes with the
 * latest pending ticket and opens that ticket itself. The theme gives both the styles and the icon
 * colours, and the store decides whether the settings icon is tinted.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { selectAlphaProductionModeEnabled } from '../../core/appSettings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { useLatestPendingTicket } from '../../settings/support/useLatestPendingTicket.ts';
import { Touchable } from '../buttons/Touchable.tsx';
import { BadgeDot, badgeDot } from '../controls/BadgeDot.tsx';
import { Icon } from '../icons/Icon.tsx';
import { useLocale } from '../locale/context.ts';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { edge, heights } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';

/**
 * Exported so that other layouts can reckon with the row's height; the container below uses the
 * same value.
 */
export const HEADER_LEFT_HEIGHT = heights.header;

interface Props {
  title: string;
  /**
   * Only the press is handed out: the tab decides where the settings open.
   */
  onSettingsPress: () => void;
  /** A dot on the settings button. */
  showBadge?: boolean;
  /** Stands before the buttons. */
  prependNavComponent?: ReactNode;
}

/** The title row of the main tabs. */
export function HeaderTitleLeft({ title, onSettingsPress, showBadge, prependNavComponent }: Props) {
  // The hook gives back the styles made by createStyles together with the colours of the current
  // theme.
  const [styles, { foreground, color8 }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  // Typed loosely by hand, because the target is a screen nested in another navigator: the outer
  // name comes first, and the inner screen and its parameters go into the params object.
  const { navigate } = useNavigation<{ navigate: (name: string, params?: object) => void }>();
  // The same flag that turns the status bar red in ThemedStatusBar. Here it draws the settings
  // icon in color8 instead of the foreground colour.
  const isAlpha = useAppSelector(selectAlphaProductionModeEnabled);
  // Without a pending ticket the support button is not drawn. When it is drawn it always has its
  // dot, and its press passes on the ticket's id, so the messages of this very ticket open.
  const ticket = useLatestPendingTicket();
  return (
    <View style={styles.container}>
      <VLText role="heading" textStyle="H5" color={foreground} numberOfLines={1} style={styles.title}>
        {title}
      </VLText>
      <View style={styles.rightContainer}>
        {prependNavComponent}
        {ticket && (
          <Touchable
            aria-label={t('account.support')}
            onPress={() =>
              navigate('Modal_SettingsStack', { screen: 'SupportTicketMessages', params: { id: ticket.id } })
            }
            style={styles.icon}
          >
            <Icon name="support" size={24} color={foreground} />
            <BadgeDot />
          </Touchable>
        )}
        <Touchable aria-label={t('account.settings')} onPress={onSettingsPress}>
          <Icon name="Settings" size={24} color={isAlpha ? color8 : foreground} />
          {showBadge && <BadgeDot />}
        </Touchable>
      </View>
    </View>
  );
}

/**
 * The title may shrink and is held to one line, so a long one is cut off before it can push the
 * buttons out. The margin of 24 belongs to the support icon, so no gap is left behind when that
 * button is missing.
 */
export const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    container: {
      height: HEADER_LEFT_HEIGHT,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: edge.text,
    },
    title: { flexShrink: 1 },
    rightContainer: { flexDirection: 'row', alignItems: 'center' },
    icon: { marginRight: 24 },
    badge: { ...badgeDot, backgroundColor: colors.down },
  });
