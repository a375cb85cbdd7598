import { FlatList, StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectAllApiKeys } from '../../core/tovraUser/selectors.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { HistorySkeleton } from '../../ui/empty/HistorySkeleton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { ApiKeyRow } from './ApiKeyRow.tsx';
import { deleteApiKey, getAllApiKeys } from './actions.ts';
import { columns } from './columns.ts';

export function ApiKeysList() {
  const { t } = useLocale();
  const [styles, { foreground, rules, text2 }] = useThemedStyles(createStyles);
  const dispatch = useAppDispatch();
  const keys = useAppSelector(selectAllApiKeys);
  const { isRefreshing, refresh, ...state } = usePersonalLoad(() => [getAllApiKeys()]);
  // Until the list is there again: after the first tap the next key moves up, under the second one.
  const remove = useAsyncCallbackWithLock(async (key: string) => {
    if (!(await dispatch(deleteApiKey(key))).error) await dispatch(getAllApiKeys());
  });
  const title = (key: string) => (
    <VLText textStyle="xs" color={text2}>
      {t(key)}
    </VLText>
  );
  const none = (
    <View style={[styles.empty, { borderColor: rules }]}>
      <VLText textStyle="p" color={text2}>
        {t('apiKeys.youHaveNoKeys')}
      </VLText>
    </View>
  );
  return (
    <FlatList
      data={keys ?? []}
      keyExtractor={({ key }) => key}
      renderItem={({ item }) => <ApiKeyRow record={item} onDelete={() => void remove(item.key)} />}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={foreground} />}
      ListHeaderComponent={
        <View style={styles.titles}>
          <View style={columns.date}>{title('apiKeys.creationDate')}</View>
          <View style={columns.key}>{title('apiKeys.apiKey')}</View>
          <View style={columns.secret}>{title('apiKeys.apiSecret')}</View>
          <View style={columns.readOnly}>{title('apiKeys.readOnly')}</View>
          <View style={columns.delete}>{title('apiKeys.deleteKey')}</View>
        </View>
      }
      // Also where there were none the last time: there may be one by now, and not of the user's making.
      ListEmptyComponent={
        <EmptyList {...state} skeleton={<HistorySkeleton />}>
          {none}
        </EmptyList>
      }
    />
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    titles: {
      flexDirection: 'row',
      alignItems: 'flex-end',
      marginHorizontal: small ? edge.box : edge.text,
      marginBottom: space[8],
    },
    empty: { marginHorizontal: small ? edge.box : edge.text, paddingVertical: space[24], borderTopWidth: 1 },
  });
