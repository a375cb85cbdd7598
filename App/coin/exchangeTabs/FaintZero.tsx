import { VLText, type VLTextProps } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props extends Omit<VLTextProps, 'children'> {
  value: number;
  /** The value as it is written. */
  text: string;
}

/** In a column of small amounts the digits that count stand out. */
export function FaintZero({ value, text, ...rest }: Props) {
  const { foreground, text3 } = useThemeColors();
  // The tiniest are written in powers of ten, and begin with a digit that counts.
  const isSmall = value > 0 && value < 1 && !text.includes('e');
  return (
    <VLText color={foreground} numberOfLines={1} {...rest}>
      {isSmall && <VLText color={text3}>{text[0]}</VLText>}
      {isSmall ? text.slice(1) : text}
    </VLText>
  );
}
