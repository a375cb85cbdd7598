import { ScrollView, StyleSheet, View } from 'react-native';
import { normalizeIsoDate } from '../../core/dates.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { openUrl } from '../../device/links';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { HistorySkeleton } from '../../ui/empty/HistorySkeleton.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { createRowStyles, GenericRow } from '../../ui/rows/GenericRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { getUserDocumentById } from './actions.ts';
import { useDocumentsNavigation } from './pages.ts';
import { selectUserDocumentCategories, selectUserDocuments, selectUserDocumentsByCategory } from './selectors.ts';
import type { UserDocument, UserDocumentCategory } from './types.ts';
import { useLoadUserDocuments } from './useLoadUserDocuments.ts';

/** Statements and tax documents, by category. */
export function GenericDocuments() {
  const { t } = useLocale();
  const { text2 } = useThemeColors();
  const categories = useAppSelector(selectUserDocumentCategories);
  const hasDocuments = Object.keys(useAppSelector(selectUserDocuments)).length > 0;
  const load = useLoadUserDocuments();
  const isKnown = !load.isLoading && !load.hasFailed;
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={t('documents.docsHeading')} />
      {categories.length && (isKnown || hasDocuments) ? (
        <ScrollView contentContainerStyle={styles.content}>
          {categories.map((category) => (
            <Section key={category.category} {...category} />
          ))}
        </ScrollView>
      ) : (
        <EmptyList {...load} skeleton={<HistorySkeleton />}>
          <View style={styles.nothing}>
            <VLText textStyle="p" color={text2} textAlign="center">
              {t('documents.youHaveNoDocuments')}
            </VLText>
          </View>
        </EmptyList>
      )}
    </SafeAreaScreen>
  );
}

function Section({ category, name }: UserDocumentCategory) {
  const { t } = useLocale();
  const [{ inset }, { foreground, text2 }] = useThemedStyles(createRowStyles);
  const documents = useAppSelector((state) => selectUserDocumentsByCategory(state)(category));
  return (
    <View>
      <VLText role="heading" textStyle="H5" color={foreground} style={[inset, styles.heading]}>
        {name ?? ''}
      </VLText>
      <Divider />
      {documents?.length ? (
        documents.map((document) => <DocumentRow key={`${category}_${document.id}`} {...document} />)
      ) : (
        <VLText textStyle="p" color={text2} style={[inset, styles.none]}>
          {t('documents.noDocumentsOfThisType')}
        </VLText>
      )}
    </View>
  );
}

function DocumentRow({ id, name, createdAt }: UserDocument) {
  const { t, formatDateTime } = useLocale();
  const { foreground, text2 } = useThemeColors();
  const dispatch = useAppDispatch();
  const navigation = useDocumentsNavigation();
  const open = useAsyncCallbackWithLock(async () => {
    const answer = await dispatch(getUserDocumentById(String(id ?? '')));
    // Whoever has gone on is not called away by a page that comes late.
    if (!answer.error && answer.payload.result && navigation.isFocused()) await openUrl(answer.payload.result);
  });
  return (
    <GenericRow
      iconAction={<Icon name="whitepaper" flush="right" size={22} color={text2} />}
      onPress={() => void open()}
    >
      <VLText textStyle="pBold" color={foreground}>{`${t('documents.document')}: ${name}`}</VLText>
      <VLText textStyle="small" color={text2} style={styles.date}>
        {`${t('documents.created')}: ${createdAt ? formatDateTime(normalizeIsoDate(createdAt), 'MMM DD, YYYY hh:mm a') : ''}`}
      </VLText>
    </GenericRow>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: space[32] },
  nothing: { flex: 1, justifyContent: 'center', paddingHorizontal: edge.text },
  heading: { marginTop: space[24], marginBottom: space[8] },
  none: { marginVertical: space[16] },
  date: { marginTop: 2 },
});
