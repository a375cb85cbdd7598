/*
 * Draws one run of a signal's text, either as plain text or as a link. Web addresses open a page
 * and coin symbols open the coin's screen; both log the tap first. A translation changes only what
 * is shown: where a link leads is taken from the run itself.
 */
import { mainNav } from '../../shell/open/mainNav.ts';
import type { TextStyleName } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import type { RichTextRun } from '../signals/richText.ts';
import { openUrlWithUniversalLinkSupport } from './openUrlWithUniversalLinkSupport.ts';
import type { LogSignalTapEvent, SignalNavigation } from './types.ts';

interface Props {
  item: RichTextRun;
  logSignalTapEvent: LogSignalTapEvent;
  navigation: SignalNavigation;
  textColor?: string;
  textStyle?: TextStyleName;
  translate?: boolean;
}

export function RichTextItem({ item, textColor, textStyle, translate, ...rest }: Props) {
  const { foreground } = useThemeColors();
  // An empty or absent translation falls back to the original text.
  const text = (translate && item.translatedText) || item.text;
  // A symbol without `metaData` has no coin to open and stays plain. `textColor` is not passed on,
  // as links keep their own colour.
  if (item.textType === 'URL' || (item.textType === 'SYMBOL' && item.metaData))
    return <Link item={item} text={text} textStyle={textStyle} {...rest} />;
  return (
    <VLText textStyle={textStyle} color={textColor ?? foreground}>
      {text}
    </VLText>
  );
}

interface LinkProps extends Pick<Props, 'item' | 'logSignalTapEvent' | 'navigation' | 'textStyle'> {
  text: string;
}

function Link({ item, text, textStyle, logSignalTapEvent, navigation }: LinkProps) {
  const { background, color5, foreground } = useThemeColors();
  // `push` adds a screen even if a CoinView is already on top, so going back returns to the coin
  // before.
  const openCoin = useDebouncedCallback((coinId: string) => mainNav.push('CoinView', { coinId }), 500);

  const openPage = () => {
    const url = item.token ?? item.text;
    logSignalTapEvent({ eventName: 'Signal Content Tapped', contentType: 'link', url });
    const colors = { uiWebviewTintColor: foreground, uiWebviewBackground: background };
    void openUrlWithUniversalLinkSupport({ url, navigation, ...colors });
  };
  const showCoin = () => {
    // A run whose `metaData` holds no coin is still logged, with empty strings, but opens nothing.
    const { id = '', symbol = '' } = item.metaData?.coin ?? {};
    logSignalTapEvent({
      eventName: 'Signal Content Tapped',
      contentType: 'coin',
      extraData: { 'Coin Link ID': id, 'Coin Link Ticker': symbol },
    });
    if (id) openCoin(id);
  };
  return (
    <VLText role="link" textStyle={textStyle} color={color5} onPress={item.textType === 'URL' ? openPage : showCoin}>
      {text}
    </VLText>
  );
}
