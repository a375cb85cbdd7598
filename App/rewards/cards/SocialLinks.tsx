/*
 * Shows a row of round links to the social pages. The addresses come from the environment once,
 * when the module loads, and a press hands one to openUrl without waiting for it.
 */
import { StyleSheet, View } from 'react-native';
import { environment } from '../../core/environment.ts';
import { openUrl } from '../../device/links';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { SocialMark, type SocialService } from './SocialMark.tsx';

const { twitterUrl, telegramUrl, redditUrl, blogUrl, facebookUrl, instagramUrl } = environment.social;
/**
 * The order here is the order on screen. The service name serves as the key, the spoken label and
 * the choice of SocialMark, so it must be unique.
 */
const places: [service: SocialService, address: string][] = [
  ['Twitter', twitterUrl],
  ['Telegram', telegramUrl],
  ['Reddit', redditUrl],
  ['Medium', blogUrl],
  ['Facebook', facebookUrl],
  ['Instagram', instagramUrl],
];

/** Where the makers can be followed. A phone opens these addresses in the services' own apps, where it has them. */
export const SocialLinks = () => (
  <View style={styles.row}>
    {places.map(([service, address]) => (
      <Touchable key={service} role="link" aria-label={service} onPress={() => void openUrl(address)}>
        <SocialMark service={service} size={isSmall() ? 36 : 44} />
      </Touchable>
    ))}
  </View>
);

/**
 * Six discs of 44 and margins of 2 * 20 need 304 in width; on small screens six of 36 need 256.
 * What is left over becomes the space between them.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginVertical: 30, marginHorizontal: 20 },
});
