import { type RefObject, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { openFromPage } from '../../device/openFromPage.ts';
import { WebView, type WebViewHandle, type WebViewProps } from '../../device/WebView';
import { Button } from '../buttons/Button.tsx';
import { ButtonSize } from '../buttons/types.ts';
import { LoadingOverlay } from '../controls/LoadingOverlay.tsx';
import { useLocale } from '../locale/context.ts';
import { VLText } from '../text/VLText.tsx';
import { edge, space } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { useAndroidWebViewBack } from '../utils/useAndroidWebViewBack.ts';

export interface VendorPageProps<End> extends Omit<WebViewProps, 'ref' | 'source' | 'mayLoad' | 'onAddress'> {
  url: string;
  /** For scripts in the page. */
  page?: RefObject<WebViewHandle | null>;
  /** What it means that the page goes there; nothing for an address on the way. */
  findEnd?: (address: string) => End | undefined;
  /** Told once in a visit, however often the page reports it. From then on the page leads nowhere. */
  onEnd?: (end: End) => void;
  /** Other addresses open outside of the app. Unless given, all load here. */
  isOwn?: (address: string) => boolean;
}

/**
 * A page of somebody else's, in which a step of ours takes place: a payment, an identity check. Another `url` begins a new
 * visit.
 */
export const VendorPage = <End,>(props: VendorPageProps<End>) => <Visit key={props.url} {...props} />;

function Visit<End>({ url, page: given, findEnd, onEnd, isOwn, ...rest }: VendorPageProps<End>) {
  const { t } = useLocale();
  const { background, foreground } = useThemeColors();
  const own = useRef<WebViewHandle>(null);
  const page = given ?? own;
  const setCanGoBack = useAndroidWebViewBack(page);
  const isOver = useRef(false);
  const [hasFailed, setHasFailed] = useState(false);

  const mayLoad = (address: string) => {
    if (isOver.current) return false;
    const end = findEnd?.(address);
    if (end !== undefined) {
      isOver.current = true;
      onEnd?.(end);
      return false;
    }
    if (isOwn?.(address) ?? true) return true;
    openFromPage(address);
    return false;
  };
  return (
    <View style={styles.all}>
      <WebView
        ref={page}
        source={{ uri: url }}
        mayLoad={mayLoad}
        onAddress={(_address, canGoBack) => setCanGoBack(canGoBack)}
        // Once it is over, nothing more is wanted of the page.
        onError={() => setHasFailed(!isOver.current)}
        // The page keeps nothing for the next visitor. On Android this would delete all cookies now: see `clearCookies`.
        incognito={Platform.OS === 'ios'}
        startInLoadingState
        renderLoading={() => <LoadingOverlay animate style={{ backgroundColor: background }} />}
        allowsInlineMediaPlayback
        mediaPlaybackRequiresUserAction={false}
        bounces={false}
        overScrollMode="never"
        javaScriptCanOpenWindowsAutomatically
        // What pages without a ground of their own count on.
        style={{ backgroundColor: 'white' }}
        {...rest}
      />
      {hasFailed && (
        <View style={[styles.failure, { backgroundColor: background }]}>
          <VLText role="alert" textStyle="H5" color={foreground} textAlign="center">
            {t('unableToEstablishConnection')}
          </VLText>
          <Button
            size={ButtonSize.medium}
            onPress={() => {
              setHasFailed(false);
              page.current?.reload();
            }}
          >
            {t('pleaseTryAgain')}
          </Button>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  all: { flex: 1 },
  failure: {
    ...StyleSheet.absoluteFill,
    zIndex: 4,
    justifyContent: 'center',
    gap: space[24],
    paddingHorizontal: edge.text,
  },
});
