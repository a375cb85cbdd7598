import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { WebView, type WebViewHandle } from '../../device/WebView';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { HeaderButton } from '../../ui/headers/HeaderButton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { ModalWindow } from '../../ui/modals/ModalWindow.tsx';
import { useClosesWithPage } from '../../ui/modals/useClosesWithPage.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, radius } from '../../ui/theme/space.ts';
import { type ThemeProps, withThemeColors } from '../../ui/theme/withThemeColors.tsx';
import { getHost } from '../../ui/utils/paths.ts';

interface Props extends ThemeProps {
  uri: string;
  visible: boolean;
  onClose: () => void;
  /** The address's host unless given. */
  title?: string;
  headers?: Record<string, string>;
}

function Sheet({ colors, uri, visible, onClose, title, headers }: Props) {
  const { t, tLegacy } = useLocale();
  const { top } = useSafeAreaInsets();
  const [isShown] = useClosesWithPage(visible, onClose);
  const page = useRef<WebViewHandle>(null);
  const [hasFailed, setHasFailed] = useState(false);
  const reload = () => page.current?.reload();
  const ground = { backgroundColor: colors.background };
  return (
    <ModalWindow visible={isShown} animationType="slide" onRequestClose={onClose}>
      <View style={[styles.backdrop, { paddingTop: top }]}>
        <View role="dialog" aria-modal style={[styles.sheet, ground]}>
          <View style={[styles.header, { borderBottomColor: colors.rules }]}>
            <HeaderButton side="left" name="refresh" label={t('refresh')} onPress={reload} />
            <VLText
              role="heading"
              textStyle="H6"
              color={colors.foreground}
              textAlign="center"
              numberOfLines={1}
              style={styles.title}
            >
              {title ?? getHost(uri)}
            </VLText>
            <HeaderButton side="right" name="cancel" label={tLegacy('close')} onPress={onClose} />
          </View>
          {visible && (
            <View style={styles.page}>
              <WebView
                ref={page}
                source={{ uri, headers }}
                scalesPageToFit
                startInLoadingState
                renderLoading={() => <View style={[StyleSheet.absoluteFill, ground]} />}
                onLoadStart={() => setHasFailed(false)}
                onError={() => setHasFailed(true)}
                style={ground}
              />
              {hasFailed && (
                <View style={[styles.failure, ground]}>
                  <LoadFailed onRetry={reload} />
                </View>
              )}
            </View>
          )}
        </View>
      </View>
    </ModalWindow>
  );
}

/** A page in a sheet. Every opening loads it anew. */
export const WebViewModal = withThemeColors(Sheet);

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  sheet: { flex: 1, overflow: 'hidden', borderTopLeftRadius: radius.card, borderTopRightRadius: radius.card },
  header: {
    minHeight: 24,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: edge.text,
    paddingVertical: 18,
    borderBottomWidth: 1,
  },
  title: { flex: 1, marginHorizontal: 12 },
  // Over the package's own words, below the header.
  page: { flex: 1 },
  failure: { ...StyleSheet.absoluteFill, zIndex: 1 },
});
