import { VLText, type VLTextProps } from './VLText.tsx';

/** One line that shrinks to fit its width, and grows with the phone's text size: for large amounts. */
export const FittedText = (props: VLTextProps) => (
  <VLText allowFontScaling numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.3} {...props} />
);
