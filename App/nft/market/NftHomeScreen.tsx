import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { useForm } from '../../ui/form/useForm.ts';
import { Header } from '../../ui/headers/Header.tsx';
import { HeaderButton } from '../../ui/headers/HeaderButton.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { SearchBar } from '../../ui/inputs/SearchBar.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { pagerStyle } from '../../ui/tabs/pager.ts';
import { VLTabBar } from '../../ui/tabs/VLTabBar.tsx';
import { windowDimensions } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import type { NftFilterForm } from '../rules/filters.ts';
import { AllCollectionsList } from './AllCollectionsList.tsx';
import { AllNftsList } from './AllNftsList.tsx';

interface SearchProps {
  value: string | undefined;
  placeholder: string;
  onChangeText: (text: string) => void;
  onCancel: () => void;
}

/** In place of a screen's title. */
export const SearchHeader = (props: SearchProps) => (
  <Header showBackButton removeRightContainer>
    <View style={styles.search}>
      <SearchBar {...props} autoFocus showCancel />
    </View>
  </Header>
);

const renderPage = ({ route }: { route: { key: string } }) =>
  route.key === 'collections' ? <AllCollectionsList /> : <AllNftsList />;

/** The marketplace: what it offers, by collection or piece by piece. */
export function NftHomeScreen() {
  const { t } = useLocale();
  const [{ searchActive, searchString }, , replace] = useForm<Partial<NftFilterForm>>();
  const [index, setIndex] = useState(0);
  const routes = [
    { key: 'collections', title: t('nft.allCollections') },
    { key: 'nfts', title: t('nft.allNfts') },
  ];
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      {searchActive ? (
        <SearchHeader
          value={searchString}
          placeholder={t('form.placeholder.search')}
          onChangeText={(text) => replace({ searchString: text })}
          onCancel={() => replace({ searchActive: false })}
        />
      ) : (
        <ScreenHeader
          title={t('nft.nfts')}
          rightComponent={
            <HeaderButton
              side="right"
              name="explore_selected"
              label={t('form.placeholder.search')}
              onPress={() => replace({ searchActive: true })}
              style={styles.button}
            />
          }
        />
      )}
      <TabView
        style={pagerStyle}
        lazy
        initialLayout={{ width: windowDimensions.width }}
        navigationState={{ index, routes }}
        onIndexChange={setIndex}
        renderScene={renderPage}
        renderTabBar={(props) => <VLTabBar {...props} style={styles.tabs} />}
      />
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  search: { flex: 1 },
  button: { marginRight: 25 },
  tabs: { marginHorizontal: edge.box, marginBottom: space[16] },
});
