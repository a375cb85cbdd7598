import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { selectExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { WebView } from '../../device/WebView';
import { clearingPage } from './scripts.ts';
import { forgetVisit, readVisit } from './visits.ts';

/** Takes the exchange's session out of a site's storage: when the app starts, and when somebody comes or goes. */
export function VisitedSiteCleaner() {
  const session = useAppSelector(selectExchangeSession);
  const [site, setSite] = useState<string | null>(null);
  // Each session may have left something.
  useEffect(() => {
    readVisit().then(setSite, () => undefined);
  }, [session]);
  if (!site) return null;
  return (
    <View aria-hidden pointerEvents="none" style={styles.hidden}>
      <WebView
        // A page of ours that counts as one of the site: nothing is loaded, so it works without a network.
        source={{ baseUrl: site, html: clearingPage }}
        onMessage={() => {
          setSite(null);
          forgetVisit().catch(() => undefined);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ hidden: { position: 'absolute', width: 0, height: 0, opacity: 0 } });
