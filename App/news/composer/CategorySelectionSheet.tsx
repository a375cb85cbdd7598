import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { getSignalCategoryDetails, SignalCategory } from '../signalItem/category.ts';
import { PickerSheet } from './PickerSheet.tsx';

const { COMMUNITY, EMERGENCY, MARKETING, TECHNICAL } = SignalCategory;
const categories: SignalCategory[] = [COMMUNITY, EMERGENCY, MARKETING, TECHNICAL];

interface Props {
  isVisible: boolean;
  selectedCategoryId: string;
  onSelectCategory: (categoryId: string) => void;
  closeModal: () => void;
}

export function CategorySelectionSheet({ selectedCategoryId, onSelectCategory, ...sheet }: Props) {
  const { foreground } = useThemeColors();
  const { tLegacy } = useLocale();
  return (
    <PickerSheet
      {...sheet}
      label={tLegacy('select_category')}
      items={categories}
      getKey={(category) => category}
      selectedKey={selectedCategoryId}
      onSelect={onSelectCategory}
      renderItem={(category) => (
        <VLText textStyle="pBold" color={foreground}>
          {tLegacy(getSignalCategoryDetails(category).categoryTranslationKey)}
        </VLText>
      )}
    />
  );
}
