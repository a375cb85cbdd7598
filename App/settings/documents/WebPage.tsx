import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from '../../device/WebView';
import { LoadingOverlay } from '../../ui/controls/LoadingOverlay.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';

/** A web page in the user's language, under a title of ours. */
export function WebPage({ title, url }: { title: string; url?: string }) {
  const { acceptLanguageHeaderValue } = useLocale();
  const [isLoading, setIsLoading] = useState(!!url);
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={title} />
      <Divider />
      <View style={styles.page}>
        {url ? (
          <WebView
            source={{ uri: url, headers: { 'Accept-Language': acceptLanguageHeaderValue } }}
            scalesPageToFit
            onLoadEnd={() => setIsLoading(false)}
            // What pages without a ground of their own count on. Until they are there, it would dazzle at night.
            style={{ backgroundColor: isLoading ? 'transparent' : 'white' }}
          />
        ) : null}
        <LoadingOverlay animate={isLoading} />
      </View>
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
