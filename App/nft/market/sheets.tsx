import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useNftNavigation } from '../routes.ts';
import { selectNFTTraits } from '../selectors.ts';

/** For other rows in a sheet: on small phones theirs begin nearer to the edge than its title. */
export const sheetRow = { minHeight: 56, paddingLeft: isSmall() ? edge.text - space[16] : 0 };

interface SheetProps {
  show: boolean;
  dismiss: () => void;
}

export function Sheet({
  title,
  children,
  ...modal
}: SheetProps & { title: string; children: ReactNode; onModalHide?: () => void }) {
  const { foreground } = useThemeColors();
  return (
    <BottomModal {...modal} label={title}>
      <VLText role="heading" textStyle="H4" color={foreground} style={styles.title}>
        {title}
      </VLText>
      <View style={styles.content}>{children}</View>
    </BottomModal>
  );
}

/** A sheet lies above everything: what it leads to opens once it is gone. */
export function useAfterSheet(dismiss: () => void) {
  const next = useRef<() => void>(undefined);
  return {
    leaveFor: (then: () => void) => () => {
      next.current = then;
      dismiss();
    },
    onModalHide: () => {
      next.current?.();
      next.current = undefined;
    },
  };
}

function SheetRow({
  text,
  icon,
  onPress,
  ...rest
}: {
  text: string;
  icon?: ReactNode;
  onPress: () => void;
  'aria-selected'?: boolean;
}) {
  const { foreground } = useThemeColors();
  return (
    <Touchable {...rest} onPress={onPress} style={styles.row}>
      <VLText textStyle="pBold" color={foreground} numberOfLines={1} style={styles.text}>
        {text}
      </VLText>
      {icon}
    </Touchable>
  );
}

export function FilterByRow({ text, onPress }: { text: string; onPress: () => void }) {
  const { text3 } = useThemeColors();
  return <SheetRow text={text} onPress={onPress} icon={<Icon flush="right" name="Next" size={24} color={text3} />} />;
}

/** Where the pickers are missing, there is nothing to filter with. */
export const useCanFilter = () => {
  const navigation = useNftNavigation();
  return navigation.getState()?.routeNames.includes('SelectPropertiesScreen') ?? false;
};

/** Of all NFTs. */
export function FilterByModal({ show, dismiss }: SheetProps) {
  const { t } = useLocale();
  const { navigate } = useNftNavigation();
  const { leaveFor, onModalHide } = useAfterSheet(dismiss);
  return (
    <Sheet show={show} dismiss={dismiss} onModalHide={onModalHide} title={t('filterBy')}>
      <FilterByRow text={t('nft.creator')} onPress={leaveFor(() => navigate('SelectCreatorScreen'))} />
      <FilterByRow
        text={t('nft.saleProperties')}
        onPress={leaveFor(() => navigate('SelectPropertiesScreen', { collection: false }))}
      />
    </Sheet>
  );
}

/** Within one collection. */
export function FilterNFTCollectionModal({ collection, show, dismiss }: SheetProps & { collection: string }) {
  const { t } = useLocale();
  const { navigate } = useNftNavigation();
  const hasTraits = useAppSelector((state) => selectNFTTraits(state).length > 0);
  const { leaveFor, onModalHide } = useAfterSheet(dismiss);
  return (
    <Sheet show={show} dismiss={dismiss} onModalHide={onModalHide} title={t('filterBy')}>
      <FilterByRow
        text={t('nft.saleProperties')}
        onPress={leaveFor(() => navigate('SelectPropertiesScreen', { collection: true }))}
      />
      {hasTraits && (
        <FilterByRow
          text={t('nft.attributes')}
          onPress={leaveFor(() => navigate('SelectAttributesScreen', { collection }))}
        />
      )}
    </Sheet>
  );
}

/** The server sorts. Their labels are the keys of texts. */
const orders = [
  ['nft.sortByPriceLowest', 'price_asc'],
  ['nft.sortByPriceHighest', 'price_desc'],
  ['nft.sortByAuctionTimeRemaining', 'auction_end_asc'],
  ['nft.sortByNameAscending', 'name_asc'],
  ['nft.sortByNameDescending', 'name_desc'],
] as const;

interface SortProps extends SheetProps {
  /** "" for the server's own order. */
  sortFunc: string;
  setSortFunc: (sortFunc: string) => void;
}

export function SortNftsModal({ show, dismiss, sortFunc, setSortFunc }: SortProps) {
  const { up } = useThemeColors();
  const { t } = useLocale();
  return (
    <Sheet show={show} dismiss={dismiss} title={t('sortBy')}>
      {orders.map(([label, order]) => (
        <SheetRow
          key={order}
          text={t(label)}
          aria-selected={order === sortFunc}
          icon={order === sortFunc && <Icon flush="right" name="Checkmark" size={24} color={up} />}
          onPress={() => {
            setSortFunc(order);
            dismiss();
          }}
        />
      ))}
    </Sheet>
  );
}

export function FilterSortNftsButtons({
  onFilterPress,
  onSortPress,
}: {
  onFilterPress?: () => void;
  onSortPress: () => void;
}) {
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  return (
    <View style={styles.buttons}>
      {onFilterPress && (
        <GhostButton onPress={onFilterPress} textStyle={{ color: foreground }}>
          {t('filter')}
        </GhostButton>
      )}
      <GhostButton onPress={onSortPress} textStyle={{ color: foreground }}>
        {t('sortBy')}
      </GhostButton>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: space[16] },
  title: { marginHorizontal: edge.text, marginBottom: space[16] },
  row: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[12],
    paddingLeft: edge.text,
    paddingRight: edge.box,
  },
  text: { flex: 1 },
  buttons: { flexDirection: 'row', gap: 10, marginHorizontal: edge.exchange, marginBottom: space[16] },
});
