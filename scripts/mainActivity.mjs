// A plugin of app.config.js: changes the Android activity that the app starts with, whenever the native project is written.
import { AndroidConfig, withAndroidManifest, withMainActivity } from 'expo/config-plugins';

const additions = [
  { before: 'import android.os.Bundle\n', add: 'import android.content.Intent\n' },
  {
    before: '    super.onCreate(null)\n',
    add: `    // Android ends apps that are out of sight, and makes them anew with the link that once started them. It was followed.
    if (savedInstanceState != null || (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0) {
      intent = Intent(Intent.ACTION_MAIN)
    }
`,
  },
  {
    before: '  override fun onCreate(savedInstanceState: Bundle?) {\n',
    add: `  // The new link that makes such an app anew comes while its code still loads: nobody would hear of it.
  override fun onNewIntent(intent: Intent) {
    if (reactDelegate == null) {
      window.decorView.postDelayed({ onNewIntent(intent) }, 100)
    } else {
      super.onNewIntent(intent)
    }
  }

`,
  },
];

/** Throws when the file no longer looks as it did: nobody would notice otherwise that old links are followed again. */
export const forgetOldLinks = (code) =>
  additions.reduce((changed, { before, add }) => {
    if (changed.includes(add)) return changed;
    if (!changed.includes(before))
      throw new Error(
        `MainActivity has no "${before.trim()}" any more: scripts/mainActivity.mjs must learn its new form`,
      );
    return changed.replace(before, () => add + before);
  }, code);

export function withOwnMainActivity(config) {
  const forgetful = withMainActivity(config, (file) => {
    file.modResults.contents = forgetOldLinks(file.modResults.contents);
    return file;
  });
  return withAndroidManifest(forgetful, (file) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(file.modResults).$;
    // Or another app could lay a false sign-in over this one, under its icon.
    activity['android:taskAffinity'] = '';
    // A change that is not named here makes the activity anew, and closes every page. React Native follows this one.
    const followed = activity['android:configChanges'].split('|');
    activity['android:configChanges'] = [...new Set([...followed, 'fontScale'])].join('|');
    return file;
  });
}
