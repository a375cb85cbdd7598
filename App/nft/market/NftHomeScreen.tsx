import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useForm } from '../../ui/form/useForm.ts';
import { Header } from '../../ui/headers/Header.tsx';
import { HeaderButton } from '../../ui/headers/HeaderButton.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { SearchBar } from '../../ui/inputs/SearchBar.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { TabbedPages } from '../../ui/tabs/TabbedPages.tsx';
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

const pages = { collections: AllCollectionsList, nfts: AllNftsList };

/** The marketplace: what it offers, by collection or piece by piece. */
export function NftHomeScreen() {
  const { t } = useLocale();
  const [{ searchActive, searchString }, , replace] = useForm<Partial<NftFilterForm>>();
  const [index, setIndex] = useState(0);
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
      <TabbedPages
        pages={pages}
        titles={[t('nft.allCollections'), t('nft.allNfts')]}
        index={index}
        setIndex={setIndex}
      />
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  search: { flex: 1 },
  button: { marginRight: 25 },
});
