import { type CSSProperties, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WebViewProps } from './WebView';
import { createAddressJudge } from './webAddress.ts';

const frameStyle: CSSProperties = { flex: 1, width: '100%', border: 0, colorScheme: 'normal' };

/** Newer browsers tell of a page's ways before it takes them. */
type FrameWindow = Window & {
  eval: (script: string) => void;
  navigation?: {
    addEventListener(
      type: 'navigate',
      listener: (event: Event & { destination: { url: string }; hashChange: boolean }) => void,
    ): void;
    addEventListener(type: 'currententrychange', listener: () => void): void;
  };
};

/**
 * The phone's web view as a frame. A browser sends its own headers, and keeps from us where a foreign site leads: rules
 * and scripts work on pages of the app's own site, as those of the sandbox are. Messages come from everywhere.
 */
export function WebView({
  ref,
  source,
  style,
  startInLoadingState,
  renderLoading,
  onLoadEnd,
  mayLoad,
  onAddress,
  onMessage,
  isFilming = false,
  injectedJavaScript,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [judge] = useState(createAddressJudge);
  const [visit, setVisit] = useState(0);
  const [isLoading, setIsLoading] = useState(true);

  /** Nothing for a page of a foreign site. */
  const ownPage = () => {
    const page = frame.current?.contentWindow as FrameWindow | null | undefined;
    try {
      return page?.location.href ? page : undefined;
    } catch {
      return undefined;
    }
  };
  useImperativeHandle(ref, () => ({
    reload() {
      setIsLoading(true);
      setVisit((last) => last + 1);
    },
    goBack: () => frame.current?.contentWindow?.history.back(),
    runScript: (script) => ownPage()?.eval(script),
  }));

  const report = useEffectEvent(() => {
    const page = ownPage();
    if (!page) return;
    onAddress?.(page.location.href, false);
    if (mayLoad && !judge.shown(page.location.href, mayLoad)) page.stop();
  });
  const refuses = useEffectEvent((address: string) => !!mayLoad && !judge.beforeLoad(address, mayLoad));
  const watch = () => {
    const page = ownPage();
    page?.navigation?.addEventListener('navigate', (event) => {
      if (event.cancelable && refuses(event.destination.url)) event.preventDefault();
    });
    page?.navigation?.addEventListener('currententrychange', report);
    // The next page has taken its place, but hardly begun.
    page?.addEventListener('pagehide', () => setTimeout(report));
  };

  const receive = useEffectEvent(({ source, data, origin }: MessageEvent) => {
    if (source === frame.current?.contentWindow && typeof data === 'string')
      onMessage?.(data, ownPage()?.location.href ?? origin);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  const uri = source && 'uri' in source ? source.uri : '';
  const html = source && 'html' in source ? source.html : undefined;
  return (
    <View style={[styles.all, style]}>
      <iframe
        key={visit}
        ref={frame}
        title={uri || 'page'}
        // As on the phone, an address that would run as a script opens nothing.
        src={/^https?:/.test(uri) ? uri : undefined}
        srcDoc={html}
        allow={isFilming ? 'camera; microphone' : undefined}
        onLoad={() => {
          watch();
          report();
          if (injectedJavaScript) ownPage()?.eval(injectedJavaScript);
          setIsLoading(false);
          onLoadEnd?.(undefined as never);
        }}
        style={frameStyle}
      />
      {startInLoadingState && isLoading && <View style={StyleSheet.absoluteFill}>{renderLoading?.()}</View>}
    </View>
  );
}

const styles = StyleSheet.create({ all: { flex: 1 } });
