import { View } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  /** Keys, or texts as they are. */
  topText: string;
  bottomText: string;
  /** What is different from usual. */
  thirdOptional?: string;
  showErr?: boolean;
}

/** A condition of a deposit, such as its fee. */
export function DetailRow({ topText, bottomText, thirdOptional, showErr = false }: Props) {
  const { t } = useLocale();
  const { color8, down, foreground, text2 } = useThemeColors();
  return (
    <View style={{ gap: space[2] }}>
      <VLText textStyle="smallBold" color={showErr ? down : foreground}>
        {t(topText)}
      </VLText>
      <VLText textStyle="p" color={showErr ? down : text2}>
        {t(bottomText)}
      </VLText>
      {thirdOptional && (
        <VLText textStyle="small" color={showErr ? down : color8}>
          {t(thirdOptional)}
        </VLText>
      )}
    </View>
  );
}
