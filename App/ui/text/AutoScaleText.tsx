import { VLText, type VLTextProps } from './VLText.tsx';

/** One line that shrinks to fit its width. */
export function AutoScaleText(props: VLTextProps) {
  return <VLText numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.5} {...props} />;
}
