import { type RouteProp, StackActions, useRoute } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { CheckBox } from '../../ui/controls/CheckBox.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { TovraDepositSupportedFiats } from '../../wallet/enums.ts';
import { type NftRoutes, useNftNavigation } from '../routes.ts';
import { FilterByMarketPropertiesOptions, FilterBySaleStatusOptions, type NftFilterForm } from '../rules/filters.ts';
import { selectNFTTraits } from '../selectors.ts';
import { PickerButtons, PickerList, PickerPage } from './pickers.tsx';
import { groupTraits, titleOf, toggleAttribute } from './summaries.ts';

const useFilter = () => {
  const [form, , replace] = useForm<Partial<NftFilterForm>>();
  return [form, replace] as const;
};

interface ParamCheckBoxProps<Params> {
  checked: boolean;
  params: Params;
  callback?: (params: Params) => void;
  onChange?: (checked: boolean) => void;
  useGreenCheckMark?: boolean;
  label: string;
}

/** Shows what `checked` says, and tells which one was pressed. */
export const ParamCheckBox = <Params,>({ params, callback, onChange, label, ...look }: ParamCheckBoxProps<Params>) => (
  <CheckBox
    {...look}
    aria-label={label}
    onChange={(checked) => {
      onChange?.(checked);
      callback?.(params);
    }}
  />
);

function Section({
  title,
  isOpen,
  toggle,
  children,
}: {
  title: string;
  isOpen: boolean;
  toggle: () => void;
  children: ReactNode;
}) {
  const { foreground, text2 } = useThemeColors();
  return (
    <View style={styles.section}>
      <Touchable aria-expanded={isOpen} onPress={toggle} style={styles.row}>
        <VLText textStyle="pBold" color={foreground}>
          {title}
        </VLText>
        <Icon name={isOpen ? 'arrow_up' : 'arrow_down'} size={20} color={text2} />
      </Touchable>
      {isOpen && children}
      <Divider />
    </View>
  );
}

function Option({ text, isChosen, choose }: { text: string; isChosen: boolean; choose: () => void }) {
  const { foreground } = useThemeColors();
  return (
    <View style={styles.row}>
      <VLText textStyle="p" color={foreground}>
        {text}
      </VLText>
      <ParamCheckBox label={text} checked={isChosen} params={text} callback={choose} useGreenCheckMark />
    </View>
  );
}

function SaleStatusItem() {
  const { t } = useLocale();
  const [{ filterBySaleStatus: status }, replace] = useFilter();
  const { buyNow, auction, None } = FilterBySaleStatusOptions;
  const [isOpen, setIsOpen] = useState(!!status);
  return (
    <Section title={t('nft.saleStatus')} isOpen={isOpen} toggle={() => setIsOpen(!isOpen)}>
      {[buyNow, auction].map((option) => (
        <Option
          key={option}
          text={t(option)}
          isChosen={option === status}
          choose={() => replace({ filterBySaleStatus: option === status ? None : option })}
        />
      ))}
    </Section>
  );
}

function PriceField({ field, label }: { field: 'priceRangeMin' | 'priceRangeMax'; label: string }) {
  const { localizeNumber, normalizeOSKeyboardDecimalInput, parseLocalizedNumber } = useLocale();
  const [form, replace] = useFilter();
  const bound = form[field] ?? null;
  const [typed, setTyped] = useState('');
  const read = (text: string) => parseLocalizedNumber(text) || null;
  // What was typed stays as it is while it says the same: "1," on the way to "1,5".
  const text = read(typed) === bound ? typed : bound === null ? '' : localizeNumber(bound);
  return (
    <View style={styles.field}>
      <WellInput
        useMargin={false}
        placeholder={`${label} (${TovraDepositSupportedFiats.USD})`}
        keyboardType="decimal-pad"
        returnKeyType="done"
        value={text}
        onChangeText={(input) => {
          const next = normalizeOSKeyboardDecimalInput(input);
          setTyped(next);
          replace({ [field]: read(next) });
        }}
      />
    </View>
  );
}

function PriceRangeItem() {
  const { text2 } = useThemeColors();
  const { t } = useLocale();
  const [{ priceRangeMin: least = null, priceRangeMax: most = null }] = useFilter();
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => {
    if (least !== null || most !== null) setIsOpen(true);
  }, [least, most]);
  return (
    <Section title={t('nft.priceRange')} isOpen={isOpen} toggle={() => setIsOpen(!isOpen)}>
      <View style={styles.fields}>
        <PriceField field="priceRangeMin" label={t('min')} />
        <VLText textStyle="p" color={text2}>
          {t('to')}
        </VLText>
        <PriceField field="priceRangeMax" label={t('max')} />
      </View>
    </Section>
  );
}

export function SelectPropertiesScreen() {
  const { t } = useLocale();
  const navigation = useNftNavigation();
  const { collection } = useRoute<RouteProp<NftRoutes, 'SelectPropertiesScreen'>>().params ?? {};
  const [, replace] = useFilter();
  const clear = () =>
    replace({
      filterByMarket: FilterByMarketPropertiesOptions.None,
      filterBySaleStatus: FilterBySaleStatusOptions.None,
      priceRangeMin: null,
      priceRangeMax: null,
    });
  return (
    <PickerPage title={t('nft.selectProperties')}>
      <PickerList>
        <SaleStatusItem />
        <PriceRangeItem />
      </PickerList>
      <PickerButtons
        onClear={clear}
        onApply={() => (collection ? navigation.goBack() : navigation.dispatch(StackActions.popTo('Nft')))}
      />
    </PickerPage>
  );
}

function AttributeItem({ type, values }: { type: string; values: string[] }) {
  const { collection } = useRoute<RouteProp<NftRoutes, 'SelectAttributesScreen'>>().params;
  const [form, replace] = useFilter();
  const chosen = form.attributesOf === collection ? form.attributesList : null;
  const [isOpen, setIsOpen] = useState(!!chosen?.[type]?.length);
  return (
    <Section title={titleOf(type)} isOpen={isOpen} toggle={() => setIsOpen(!isOpen)}>
      {values.map((value) => (
        <Option
          key={value}
          text={value}
          isChosen={!!chosen?.[type]?.includes(value)}
          // An update would merge, and keep what was taken away.
          choose={() => replace({ attributesList: toggleAttribute(chosen, type, value), attributesOf: collection })}
        />
      ))}
    </Section>
  );
}

export function SelectAttributesScreen() {
  const { t } = useLocale();
  const { goBack } = useNftNavigation();
  const [, replace] = useFilter();
  const groups = groupTraits(useAppSelector(selectNFTTraits));
  return (
    <PickerPage title={t('nft.selectAttributes')}>
      <PickerList>
        {groups.map(([type, values]) => (
          <AttributeItem key={type} type={type} values={values} />
        ))}
      </PickerList>
      <PickerButtons onClear={() => replace({ attributesList: {} })} onApply={goBack} />
    </PickerPage>
  );
}

const styles = StyleSheet.create({
  section: { marginHorizontal: edge.text },
  row: { height: 56, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space[12] },
  fields: { flexDirection: 'row', alignItems: 'center', gap: space[8], marginBottom: space[16] },
  field: { flex: 1 },
});
