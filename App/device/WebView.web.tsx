import { type CSSProperties, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import type { WebViewHandle } from './WebView';

const frameStyle: CSSProperties = { flex: 1, width: '100%', border: 0, colorScheme: 'normal' };

/** The phone's web view as a frame. A browser sends its own headers, and keeps other sites' history to itself. */
export function WebView({
  ref,
  source,
  style,
  startInLoadingState,
  renderLoading,
  onLoadEnd,
}: WebViewProps & { ref?: Ref<WebViewHandle> }) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [visit, setVisit] = useState(0);
  const [isLoading, setIsLoading] = useState(true);
  useImperativeHandle(ref, () => ({
    reload() {
      setIsLoading(true);
      setVisit((last) => last + 1);
    },
    goBack: () => frame.current?.contentWindow?.history.back(),
  }));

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
        onLoad={() => {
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
