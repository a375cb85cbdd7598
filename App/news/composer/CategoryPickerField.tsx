import { useLocale } from '../../ui/locale/context.ts';
import { getSignalCategoryDetails } from '../signalItem/category.ts';
import { PickerField } from './PickerField.tsx';

interface Props {
  selectedCategoryId: string;
  highlightMissingFields: boolean;
  onPress: () => void;
}

export function CategoryPickerField({ selectedCategoryId, ...field }: Props) {
  const { tLegacy } = useLocale();
  const { categoryTranslationKey } = getSignalCategoryDetails(selectedCategoryId);
  return (
    <PickerField
      {...field}
      text={selectedCategoryId ? tLegacy(categoryTranslationKey) : undefined}
      placeholder={tLegacy('select_category')}
    />
  );
}
