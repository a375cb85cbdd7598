/*
 * Draws a centred card over a tinted layer, inside a `DialogWindow`, for as long as the caller
 * holds `visible` true. It keeps no state and has no way to close itself, so something among
 * `children` must lead the caller to clear `visible`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ThemeColors } from '../theme/palettes.ts';
import { radius } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { asDialog } from './asDialog.ts';
import { DialogWindow } from './DialogWindow.tsx';

interface Props {
  visible: boolean;
  /** Names the dialog to a screen reader. */
  label?: string;
  transparentBackground?: boolean;
  children?: ReactNode;
}

/** Covers the view that it stands in, and stays until the caller clears `visible`. */
export function PromptModalContainer({ visible, label, transparentBackground, children }: Props) {
  const [styles] = useThemedStyles(createStyles);
  // Hidden means unmounted: state held inside `children` is lost here and starts afresh at the
  // next showing. The hook stays above this return because React needs the same hooks in each
  // render.
  if (!visible) return null;
  return (
    <DialogWindow>
      <View {...asDialog} aria-label={label} style={[styles.overlay, transparentBackground && styles.transparent]}>
        <View style={styles.card}>{children}</View>
      </View>
    </DialogWindow>
  );
}

/**
 * "CC" is added to the theme colour as its alpha, 204 of 255 or 80%, so `background` has to be a
 * six-digit hex colour.
 */
const createStyles = (colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    overlay: {
      ...StyleSheet.absoluteFill,
      zIndex: 5,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: `${colors.background}CC`,
    },
    transparent: { backgroundColor: 'transparent' },
    card: {
      width: '90%',
      maxWidth: 480,
      maxHeight: '90%',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingTop: small ? 42 : 56,
      paddingBottom: small ? 24 : 32,
      paddingHorizontal: small ? 30 : 38,
      borderRadius: radius.card,
      backgroundColor: colors.rules,
    },
  });
