import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { SearchBar } from '../../ui/inputs/SearchBar.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { DismissContext, useDismiss } from '../../ui/utils/DismissContext.ts';

interface Props {
  title: string;
  /** Closes the picker alone. Without it the cross closes the whole stack. */
  close?: () => void;
  search?: [text: string, setText: (text: string) => void];
  children: ReactNode;
}

/** A list to choose from, in a stack. */
export function PickerPage({ title, close, search, children }: Props) {
  const { t } = useLocale();
  const dismissStack = useDismiss();
  return (
    <DismissContext value={close ?? dismissStack}>
      <SafeAreaScreen setInsets={{ top: true }}>
        <ScreenHeader title={title} showBackArrow={false} showDismiss />
        {search && (
          <SearchBar
            showCancel
            placeholder={t('search.allCoins')}
            value={search[0]}
            onChangeText={search[1]}
            style={styles.search}
          />
        )}
        {children}
      </SafeAreaScreen>
    </DismissContext>
  );
}

const styles = StyleSheet.create({ search: { marginHorizontal: edge.box, marginBottom: space[8] } });
