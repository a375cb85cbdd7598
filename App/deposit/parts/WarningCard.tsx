import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../ui/icons/Icon.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';

/** What has to be read before money is sent. Texts stand as paragraphs; an element is drawn as it is. */
export function WarningCard({ texts }: { texts: ReactNode[] }) {
  const [styles, { color8, foreground }] = useThemedStyles(createStyles);
  return (
    <View style={styles.card}>
      <Icon name="error_Android" size={20} color={color8} />
      <View style={styles.texts}>
        {texts.map((text) =>
          typeof text === 'string' ? (
            <VLText key={text} textStyle="small" color={foreground}>
              {text}
            </VLText>
          ) : (
            text
          ),
        )}
      </View>
    </View>
  );
}

const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      gap: space[12],
      marginHorizontal: edge.box,
      padding: space[16],
      borderRadius: radius.card,
      backgroundColor: colors.rules,
    },
    texts: { flex: 1, gap: space[12] },
  });
