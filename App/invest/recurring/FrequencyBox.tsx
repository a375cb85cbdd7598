import { StyleSheet } from 'react-native';
import { Touchable, type TouchableProps } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';

/** How often: it stands over an amount's box, and leads to the choice. */
export function FrequencyBox({
  children,
  ...rest
}: Pick<TouchableProps, 'disabled' | 'onPress'> & { children: string }) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  return (
    <Touchable {...rest} style={styles.box}>
      <VLText textStyle="H4" color={foreground} numberOfLines={1} adjustsFontSizeToFit style={styles.text}>
        {children}
      </VLText>
      <Icon name="Next" size={24} color={text2} />
    </Touchable>
  );
}

const createStyles = (colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    box: {
      height: small ? 52 : 88,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space[12],
      marginHorizontal: edge.box,
      paddingHorizontal: space[16],
      borderRadius: 20,
      backgroundColor: colors.rules,
    },
    text: { flex: 1 },
  });
