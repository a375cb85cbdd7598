import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  /** Of the older catalogue. */
  textKey?: string;
  /** Wins over the key. */
  customText?: string;
}

export function HairlineTableHeader({ textKey = '', customText }: Props) {
  const { appLanguage, tLegacy } = useLocale();
  const { text2 } = useThemeColors();
  return (
    <VLText textStyle="xs" color={text2} numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.7}>
      {(customText ?? tLegacy(textKey)).toLocaleUpperCase(appLanguage)}
    </VLText>
  );
}
