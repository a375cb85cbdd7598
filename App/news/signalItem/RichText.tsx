import type { TextStyleName } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { RichTextRun } from '../signals/richText.ts';
import { RichTextItem } from './RichTextItem.tsx';
import type { LogSignalTapEvent, SignalNavigation } from './types.ts';

interface Props {
  transformedRichText: RichTextRun[];
  logSignalTapEvent: LogSignalTapEvent;
  navigation: SignalNavigation;
  translate?: boolean;
  textColor?: string;
  textStyle?: TextStyleName;
}

/** A text whose links and coins can be tapped, and all of which can be copied. */
export function RichText({ transformedRichText, textStyle = 'p', ...rest }: Props) {
  return (
    <VLText selectable textStyle={textStyle}>
      {transformedRichText.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a run is its place in the text.
        <RichTextItem key={index} item={item} textStyle={textStyle} {...rest} />
      ))}
    </VLText>
  );
}
