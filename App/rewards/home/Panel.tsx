import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  title?: string;
  text?: string;
  children?: ReactNode;
}

/** One way to a reward. */
export function Panel({ title, text, children }: Props) {
  const { foreground, rules, text2 } = useThemeColors();
  return (
    <View style={[styles.panel, { backgroundColor: rules }]}>
      {title && (
        <View style={styles.texts}>
          <VLText role="heading" textStyle="H6" color={foreground}>
            {title}
          </VLText>
          {text && (
            <VLText textStyle="p" color={text2}>
              {text}
            </VLText>
          )}
        </View>
      )}
      {children}
    </View>
  );
}

export const PanelButtons = ({ children }: { children: ReactNode }) => <View style={styles.buttons}>{children}</View>;

export function PanelLink({ children, onPress }: { children: string; onPress: () => void }) {
  const { foreground } = useThemeColors();
  return (
    <Touchable role="link" onPress={onPress} style={styles.link}>
      <VLText textStyle="smallBold" color={foreground}>
        {children}
      </VLText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  panel: { gap: space[16], marginHorizontal: edge.box, padding: space[16], borderRadius: radius.card },
  texts: { gap: space[4] },
  buttons: { flexDirection: 'row', gap: space[8] },
  link: { alignSelf: 'flex-start' },
});
