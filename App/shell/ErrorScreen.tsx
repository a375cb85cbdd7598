/*
 * Shows a plain tilted logo in place of the app after an error, and on development and staging
 * builds an alert with the details. It brings its own alert host and fixed night colours, so it
 * does not lean on the ones the app's content sets up.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { environment } from '../core/environment.ts';
import { AlertHost } from '../device/AlertHost';
import { hideSplash } from '../device/splash.ts';
import { LogoMark } from '../images/brand/LogoMark.tsx';
import { showErrorDetailsAlert } from '../ui/banners/errors.ts';
import { LocaleManager } from '../ui/locale/LocaleManager.ts';
import { fontFamily } from '../ui/text/textStyles.ts';
import { nightColors } from '../ui/theme/palettes.ts';

export function ErrorScreen({ error }: { error?: Error }) {
  // Without this the splash could go on covering the error screen.
  useEffect(hideSplash, []);
  useEffect(() => {
    if (!error || !environment.isDevOrStaging) return;
    // An empty message falls through to the translated text as well, which ?? would not do.
    const title = error.message || LocaleManager.singleton.t('somethingWentWrongAlert.unknownError');
    showErrorDetailsAlert(title, error.name, String(error), JSON.stringify(error));
  }, [error]);
  return (
    <View style={{ flex: 1, backgroundColor: '#220107', alignItems: 'center', justifyContent: 'center' }}>
      <View style={{ transform: [{ rotate: '113.5deg' }] }}>
        <LogoMark size={81} />
      </View>
      <AlertHost colors={nightColors} faces={fontFamily} />
    </View>
  );
}
