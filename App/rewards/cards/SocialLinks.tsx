import { Platform, StyleSheet, View } from 'react-native';
import { environment } from '../../core/environment.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { openAppUrl } from './openAppUrl.ts';
import { SocialMark, type SocialService } from './SocialMark.tsx';

const { handle, redditName, facebookId, ...urls } = environment.social;
const ofApp = (isKnown: string, link: string) => (isKnown ? link : '');
// Browsers say of every link that they can open it, and then do nothing.
const hasApps = Platform.OS !== 'web';
const facebookLink = Platform.OS === 'ios' ? `fb://profile/${facebookId}` : `fb://page/${facebookId}`;

/** The services' own apps, where they have a link for a user's page, and the web pages. */
const places: [service: SocialService, appLink: string, webAddress: string][] = [
  ['Twitter', ofApp(handle, `twitter://user?screen_name=${handle}`), urls.twitterUrl],
  ['Telegram', '', urls.telegramUrl],
  ['Reddit', ofApp(redditName, `reddit://user/${redditName}`), urls.redditUrl],
  ['Medium', '', urls.blogUrl],
  ['Facebook', ofApp(facebookId, facebookLink), urls.facebookUrl],
  ['Instagram', ofApp(handle, `instagram://user?username=${handle}`), urls.instagramUrl],
];

/** Where the makers can be followed. */
export const SocialLinks = () => (
  <View style={styles.row}>
    {places.map(([service, appLink, webAddress]) => (
      <Touchable
        key={service}
        role="link"
        aria-label={service}
        onPress={() => void openAppUrl(hasApps ? appLink : '', webAddress)}
      >
        <SocialMark service={service} size={isSmall() ? 36 : 44} />
      </Touchable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginVertical: 30, marginHorizontal: 20 },
});
