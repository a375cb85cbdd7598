/*
 * Lays out a full page for an announcement: the ground first, then the cross, the scrolling
 * content and a button that stays below it. It keeps no state; colours, texts and both actions
 * come from the caller.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '../../ui/buttons/Button.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';

interface Props {
  backgroundColor: string;
  color: string;
  /**
   * Called by the cross alone. The button does not close anything by itself: its own `onPress` has
   * to do that.
   */
  dismiss: () => void;
  /**
   * Handed on whole, so label, colours and action are the caller's choice.
   */
  button: ButtonProps;
  /** Fills the page, and says how the phone draws the time over it. */
  ground?: ReactNode;
  children: ReactNode;
}

/** A page with a cross, and one button below. */
export function Announcement({ backgroundColor, color, dismiss, button, ground, children }: Props) {
  const { tLegacy } = useLocale();
  return (
    <SafeAreaScreen style={{ backgroundColor }}>
      {ground}
      <Touchable aria-label={tLegacy('close')} onPress={dismiss} style={styles.close}>
        <Icon name="Cancel" size={24} color={color} flush="right" />
      </Touchable>
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
      <View style={styles.button}>
        <Button {...button} />
      </View>
    </SafeAreaScreen>
  );
}

/**
 * `flexGrow` makes short content as tall as the free space, so that a child can centre itself in
 * it; longer content scrolls.
 */
const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end', width: 24, height: 24, marginVertical: 18, marginRight: 25 },
  content: { flexGrow: 1, gap: space[16], paddingHorizontal: edge.text, paddingVertical: space[16] },
  button: { height: isSmall() ? 52 : 64, marginHorizontal: edge.box, marginVertical: space[16] },
});
