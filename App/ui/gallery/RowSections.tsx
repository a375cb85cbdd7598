/*
 * Draws the kit's headers and rows with fixed texts, most of the handlers doing nothing. Two
 * things here are live: an on/off value shared by two switches, and the tab bar in Tabs, which
 * keeps its own index and animated position. The two don't affect each other.
 */
import { useState } from 'react';
import { Animated, View } from 'react-native';
import { PlaceholderImage } from '../coins/PlaceholderImage.tsx';
import { Header } from '../headers/Header.tsx';
import { HeaderTitleLeft } from '../headers/HeaderTitleLeft.tsx';
import { HeadingText } from '../headers/HeadingText.tsx';
import { ProgressHeader } from '../headers/ProgressHeader.tsx';
import { ScreenHeader } from '../headers/ScreenHeader.tsx';
import { CoinToggleRow } from '../rows/CoinToggleRow.tsx';
import { Divider } from '../rows/Divider.tsx';
import { FormDetailRow } from '../rows/FormDetailRow.tsx';
import { GenericRow } from '../rows/GenericRow.tsx';
import { HeadingRow } from '../rows/HeadingRow.tsx';
import { OrderConfirmationRow } from '../rows/OrderConfirmationRow.tsx';
import { RegionRow } from '../rows/RegionRow.tsx';
import { RowTexts } from '../rows/RowTexts.tsx';
import { SelectorsRow } from '../rows/SelectorsRow.tsx';
import { SettingsCheckmarkRow } from '../rows/SettingsCheckmarkRow.tsx';
import { SettingsRow } from '../rows/SettingsRow.tsx';
import { SettingsToggleRow } from '../rows/SettingsToggleRow.tsx';
import { VLTabBar } from '../tabs/VLTabBar.tsx';
import { edge } from '../theme/space.ts';
import { DismissContext } from '../utils/DismissContext.ts';
import { Section } from './Section.tsx';

/**
 * One empty handler for every press that should have no effect. As the value of DismissContext it
 * also gives the headers below it a dismissal that leaves the gallery open.
 */
const nothing = () => {};
/**
 * Key and title are the same word, and jumpTo looks a route up by its key, so the four words must
 * stay distinct. Built once outside the components, the array keeps its identity between renders.
 */
const routes = ['News', 'Signal', 'Track', 'Market'].map((title) => ({ key: title, title }));

export function RowSections() {
  // Drives the night mode switch directly and the Bitcoin switch inverted, so exactly one of them
  // is on. At the start night mode is on and Bitcoin off; turning Bitcoin on passes true, stores
  // false and so turns night mode off. Night mode here is only a sample and doesn't change the
  // theme.
  const [isOn, setOn] = useState(true);
  // The plain View around the rows makes them one child of the section. Without it the section's
  // gap would open between neighbouring rows, which are meant to touch.
  return (
    <>
      <Section title="Headers" isWide>
        <DismissContext value={nothing}>
          <ScreenHeader title="Screen header" showDismiss />
          <ScreenHeader title="A title that is much too long for its line" showDismiss />
          <ProgressHeader progress={40} showDismiss />
        </DismissContext>
        <HeaderTitleLeft title="More" onSettingsPress={nothing} showBadge />
        <Tabs />
        <Header title="Bitcoin" showBackButton rightCustomButton="Alerts" rightCustomButtonLabel="Alerts" />
        <HeadingText>Heading of a page</HeadingText>
      </Section>
      <Section title="Rows" isWide>
        <View>
          <HeadingRow title="Section" />
          <SettingsRow iconDescriptor="Alerts" showBadge text="Notifications" onPress={nothing} />
          <SettingsRow iconDescriptor="Language" text="Language" subText="English" onPress={nothing} />
          <SettingsToggleRow border iconName="night_mode" text="Night mode" value={isOn} onValueChange={setOn} />
          <SettingsCheckmarkRow selected text="24 hours" subText="Of every day" onPress={nothing} />
          <GenericRow border onPress={nothing}>
            <RowTexts text="Rules on both sides" />
          </GenericRow>
          <RegionRow
            icon={<PlaceholderImage name="Tovra Global" size="lgImage" />}
            text="Global"
            subText="Outside the US"
          />
          <CoinToggleRow
            coin={{ id: 'btc', symbol: 'BTC', name: 'Bitcoin' }}
            value={!isOn}
            onValueChange={(value) => setOn(!value)}
          />
          <OrderConfirmationRow label="Fee" value="$1.91" subtext="0.1 %" onInfoPress={nothing} border />
          <OrderConfirmationRow label="Address" value="bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq" />
        </View>
      </Section>
      <Section title="Rows of forms">
        <View>
          <SelectorsRow text="United States" selected />
          <SelectorsRow text="Switzerland" />
          <Divider />
          <FormDetailRow title="Exchange" selectedText="Global average" rightArrow onPress={nothing} />
          <Divider />
          <FormDetailRow
            title="Connection"
            selectedText="Add connection"
            badgeText="NEW"
            rightArrow
            onPress={nothing}
          />
          <Divider />
          <FormDetailRow placeholder="Portfolio name" subText="Only you see it" />
        </View>
      </Section>
    </>
  );
}

/**
 * A component of its own, so that pressing a tab renders the bar again and not all the rows around
 * it.
 */
function Tabs() {
  // Index 2 is Track. The animated value below must start at the same number, or the bar would be
  // told of two different tabs on its first render.
  const [index, setIndex] = useState(2);
  // Made in a state initialiser so that one object lives as long as the component; a new one on
  // each render would lose a running animation. The setter isn't taken because the value is
  // changed in place.
  const [position] = useState(() => new Animated.Value(2));
  // A key that isn't found would give -1, but the bar is handed these same routes, so the keys it
  // knows are in the list. From Track to News the index goes from 2 to 0 at once, while the
  // position glides from 2 to 0 over 240 ms.
  const jumpTo = (key: string) => {
    const next = routes.findIndex((route) => route.key === key);
    setIndex(next);
    // The native driver can't animate layout properties such as width or left. Run from
    // JavaScript, the position may feed any style in the bar.
    Animated.timing(position, { toValue: next, duration: 240, useNativeDriver: false }).start();
  };
  // The cast to never gets the plain Animated.Value past the type of the position prop, so the
  // compiler no longer checks that argument.
  return (
    <VLTabBar
      layout={{ width: 0, height: 0 }}
      position={position as never}
      navigationState={{ index, routes }}
      jumpTo={jumpTo}
      style={{ marginHorizontal: edge.box }}
    />
  );
}
