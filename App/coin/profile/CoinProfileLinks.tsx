import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { useOpenInAppBrowserCallback } from '../../shell/open/browser.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { SectionTitle } from '../coinView/SectionTitle.tsx';
import { getProfileLinkIconName } from './getProfileLinkIconName.ts';
import type { MessariCoinProfile } from './types.ts';

export function CoinProfileLinks({ profile }: { profile: MessariCoinProfile }) {
  const { foreground, text3 } = useThemeColors();
  const { tLegacy } = useLocale();
  const open = useOpenInAppBrowserCallback();
  const links = profile.relevant_resources;
  if (!links?.length) return null;
  return (
    <View>
      <SectionTitle title={tLegacy('links')} />
      {links.map(({ name, url }, index) => (
        <Fragment key={`${name}${url}`}>
          {index > 0 && <Divider />}
          <Touchable role="link" onPress={() => open(url)} style={styles.row}>
            <Icon name={getProfileLinkIconName(name, url)} size={24} color={foreground} />
            <VLText textStyle="p" color={foreground} numberOfLines={1} style={styles.name}>
              {name}
            </VLText>
            <Icon name="arrowright--nopadding" size={13} color={text3} />
          </Touchable>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 60, flexDirection: 'row', alignItems: 'center', gap: space[12] },
  name: { flex: 1 },
});
