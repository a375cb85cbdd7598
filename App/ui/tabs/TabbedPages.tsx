import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { windowDimensions } from '../theme/screen.ts';
import { edge, space } from '../theme/space.ts';
import { pagerStyle } from './pager.ts';
import { VLTabBar } from './VLTabBar.tsx';

interface Props {
  /** The same object at each drawing, or all pages begin anew. */
  pages: Record<string, ComponentType>;
  titles: string[];
  index: number;
  setIndex: (index: number) => void;
}

/** Pages side by side beneath their tabs. One is drawn when it is first seen. */
export const TabbedPages = ({ pages, titles, index, setIndex }: Props) => (
  <TabView
    style={pagerStyle}
    lazy
    initialLayout={{ width: windowDimensions.width }}
    navigationState={{ index, routes: Object.keys(pages).map((key, place) => ({ key, title: titles[place] })) }}
    onIndexChange={setIndex}
    renderScene={({ route }) => {
      const Page = pages[route.key];
      return Page && <Page />;
    }}
    renderTabBar={(props) => <VLTabBar {...props} style={styles.tabs} />}
  />
);

const styles = StyleSheet.create({ tabs: { marginHorizontal: edge.box, marginBottom: space[16] } });
