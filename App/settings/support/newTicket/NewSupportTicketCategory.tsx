import { useState } from 'react';
import { SectionList, StyleSheet } from 'react-native';
import { ScreenHeader } from '../../../ui/headers/ScreenHeader.tsx';
import { SearchBar } from '../../../ui/inputs/SearchBar.tsx';
import { useLocale } from '../../../ui/locale/context.ts';
import { SelectorsRow } from '../../../ui/rows/SelectorsRow.tsx';
import { SafeAreaScreen } from '../../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../../ui/text/VLText.tsx';
import { edge, space } from '../../../ui/theme/space.ts';
import { useThemeColors } from '../../../ui/theme/useThemeColors.ts';
import { getCategoryValue, searchCategories } from '../ticketForm.ts';
import { TovraSupportCategory, TovraSupportCategoryTranslationMap, VLSupportCategory } from '../types.ts';
import { useNewSupportTicketForm, useNewTicketNavigation } from './pages.ts';

const sections = [
  { title: 'support.investCategories', table: TovraSupportCategory },
  { title: 'support.trackCategories', table: VLSupportCategory },
];

export function NewSupportTicketCategory() {
  const { t } = useLocale();
  const { text2 } = useThemeColors();
  const { navigate } = useNewTicketNavigation();
  const [{ category }, update] = useNewSupportTicketForm();
  const [text, setText] = useState('');
  const shown = sections
    .map(({ title, table }) => ({ title, data: searchCategories(table, text) }))
    .filter(({ data }) => data.length);
  return (
    <SafeAreaScreen>
      <ScreenHeader showBackArrow={false} showDismiss title={t('support.selectCategory')} />
      <SearchBar
        value={text}
        onChangeText={setText}
        placeholder={t('form.placeholder.search')}
        autoCapitalize="none"
        style={styles.search}
      />
      <SectionList
        sections={shown}
        keyExtractor={(key) => key}
        keyboardShouldPersistTaps="always"
        stickySectionHeadersEnabled={false}
        renderSectionHeader={({ section }) => (
          <VLText role="heading" textStyle="smallBold" color={text2} style={styles.heading}>
            {t(section.title)}
          </VLText>
        )}
        renderItem={({ item: key }) => (
          <SelectorsRow
            text={t(TovraSupportCategoryTranslationMap[getCategoryValue(key)] ?? '') || key}
            selected={key === category}
            onPress={() => {
              update({ category: key });
              navigate('NewSupportTicket');
            }}
          />
        )}
        contentContainerStyle={styles.list}
      />
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: edge.box, marginBottom: space[8] },
  heading: { marginTop: space[16] },
  list: { paddingHorizontal: edge.text, paddingBottom: space[24] },
});
