import { type ReactNode, useState } from 'react';
import { FlatList, Image, ScrollView, StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { CoinRowsSkeleton } from '../../invest/CoinRowsSkeleton.tsx';
import { AllCoinsEmptyState } from '../../invest/investTab/AllCoinsEmptyState.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { SearchBar } from '../../ui/inputs/SearchBar.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { selectAnybody, usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { getNFTCollections } from '../actions.ts';
import { useNftNavigation } from '../routes.ts';
import type { NftFilterForm } from '../rules/filters.ts';
import { selectCollections } from '../selectors.ts';
import type { NftCollectionSummary } from '../types.ts';
import { findCollections, findCreators } from './summaries.ts';

/** A page that rises over a list. Its cross leads back there, and not out of the whole stack. */
export function PickerPage({ title, children }: { title: string; children: ReactNode }) {
  const [styles, { foreground }] = useThemedStyles(createStyles);
  return (
    <DismissContext value={useLeaveScreen()}>
      <SafeAreaScreen setInsets={{ top: true }}>
        <ScreenHeader showBackArrow={false} showDismiss />
        <VLText role="heading" textStyle="H4" color={foreground} style={styles.title}>
          {title}
        </VLText>
        {children}
      </SafeAreaScreen>
    </DismissContext>
  );
}

/** Clears what was chosen, or goes back to the list. Each choice has reached that already. */
export function PickerButtons({ onClear, onApply }: { onClear: () => void; onApply: () => void }) {
  const [styles] = useThemedStyles(createStyles);
  const { t } = useLocale();
  return (
    <View style={styles.buttons}>
      <Button size="sm" variant="foreground" onPress={onClear}>
        {t('clear')}
      </Button>
      <Button size="sm" onPress={onApply}>
        {t('apply')}
      </Button>
    </View>
  );
}

interface DirectoryProps {
  title: string;
  placeholder: string;
  autoFocus?: boolean;
  find: (summaries: NftCollectionSummary[], search: string) => NftCollectionSummary[];
  nameOf: (summary: NftCollectionSummary) => string | null | undefined;
  onChoose: (summary: NftCollectionSummary) => void;
}

function Directory({ title, placeholder, autoFocus, find, nameOf, onChoose }: DirectoryProps) {
  const [styles, { foreground, text3 }] = useThemedStyles(createStyles);
  const [search, setSearch] = useState('');
  const all = useAppSelector(selectCollections);
  const load = usePersonalLoad(() => [getNFTCollections()], selectAnybody);
  return (
    <PickerPage title={title}>
      <SearchBar
        value={search}
        onChangeText={setSearch}
        placeholder={placeholder}
        autoFocus={autoFocus}
        showCancel
        style={styles.search}
      />
      <FlatList
        data={find(all, search)}
        keyExtractor={({ collection, issuer }) => `${collection}-${issuer}`}
        renderItem={({ item }) => (
          <Touchable role="link" onPress={() => onChoose(item)} style={styles.row}>
            <View style={styles.frame}>
              {item.imageUrl && (
                <Image aria-hidden source={{ uri: item.imageUrl }} resizeMode="contain" style={styles.picture} />
              )}
            </View>
            <VLText textStyle="pBold" color={foreground} numberOfLines={1} style={styles.name}>
              {nameOf(item)}
            </VLText>
            <Icon flush="right" name="Next" size={24} color={text3} />
          </Touchable>
        )}
        ListEmptyComponent={
          all.length ? (
            <AllCoinsEmptyState />
          ) : (
            <EmptyList {...load} skeleton={<CoinRowsSkeleton />}>
              <AllCoinsEmptyState />
            </EmptyList>
          )
        }
        keyboardShouldPersistTaps="handled"
      />
    </PickerPage>
  );
}

export function SelectCreatorScreen() {
  const { t } = useLocale();
  const { navigate } = useNftNavigation();
  return (
    <Directory
      title={t('nft.selectCreator')}
      placeholder={t('nft.searchCreators')}
      autoFocus
      find={findCreators}
      nameOf={({ issuer }) => issuer}
      onChoose={({ collection, issuer }) => navigate('NftIssuer', { collection, issuer })}
    />
  );
}

export function SelectCollectionScreen() {
  const { t } = useLocale();
  const { navigate } = useNftNavigation();
  const [, , replace] = useForm<Partial<NftFilterForm>>();
  return (
    <Directory
      title={t('nft.selectCollection')}
      placeholder={t('nft.searchCollections')}
      find={findCollections}
      nameOf={({ collection }) => collection}
      onChoose={({ collection, issuer }) => {
        replace({ attributesList: null });
        navigate('NftCollection', { collection: collection ?? '', issuer: issuer ?? '' });
      }}
    />
  );
}

export const PickerList = ({ children }: { children: ReactNode }) => (
  <ScrollView keyboardShouldPersistTaps="handled" style={{ flex: 1 }}>
    {children}
  </ScrollView>
);

const createStyles = (colors: ThemeColors, _small: boolean, insets: { bottom: number }) =>
  StyleSheet.create({
    title: { marginHorizontal: edge.text, marginBottom: space[16] },
    search: { marginHorizontal: edge.box, marginBottom: space[8] },
    row: { height: 64, flexDirection: 'row', alignItems: 'center', gap: space[12], paddingHorizontal: edge.text },
    frame: { width: 40, height: 40, overflow: 'hidden', borderRadius: 20, backgroundColor: colors.rules },
    picture: { width: 40, height: 40 },
    name: { flex: 1 },
    buttons: {
      flexDirection: 'row',
      gap: 15,
      paddingTop: space[12],
      paddingHorizontal: edge.box,
      paddingBottom: insets.bottom || 16,
    },
  });
