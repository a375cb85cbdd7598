import { VLText, type VLTextProps } from '../text/VLText.tsx';
import { useThemeColors } from '../theme/useThemeColors.ts';

export interface DeltaTextProps extends VLTextProps {
  /** Only its sign counts. */
  direction?: number | null;
}

/** Puts "+" or "-" before its content and colours it. */
export function DeltaText({ direction, color, children, ...rest }: DeltaTextProps) {
  const { up, down } = useThemeColors();
  const change = direction || 0;
  return (
    <VLText {...rest} color={change > 0 ? up : change < 0 ? down : color}>
      {change > 0 ? '+' : change < 0 ? '-' : ''}
      {children}
    </VLText>
  );
}
