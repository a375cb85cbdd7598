/*
 * Shows an error as an alert in the palette's `down` colour; children, when given, replace the
 * message.
 */
import type { ReactNode } from 'react';
import { light } from '../theme/palettes.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { VLText, type VLTextProps } from './VLText.tsx';

interface Props extends Omit<VLTextProps, 'children'> {
  /** The message itself, or a flag that shows the children. */
  error?: string | boolean | null;
  children?: ReactNode;
}

export function VLErrorText({ error, children, ...rest }: Props) {
  const { down, theme } = useThemeColors();
  // An empty string counts as no error. Unmounting forgets what was announced, so a phone speaks
  // the same message again next time.
  if (!error) return null;
  return (
    <VLText role="alert" textStyle={theme === light ? 'smallBold' : 'small'} color={down} {...rest}>
      {children ?? error}
    </VLText>
  );
}
