import { Button } from '../../ui/buttons/Button.tsx';
import type { ButtonVariant } from '../../ui/buttons/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomBar } from './BottomBar.tsx';

interface Props {
  variant: ButtonVariant;
  isEdit: boolean;
  isSaving: boolean;
  isValid: boolean;
  onSave: () => void;
  onDelete: () => void;
}

export function FormButtons({ variant, isEdit, isSaving, isValid, onSave, onDelete }: Props) {
  const { tLegacy } = useLocale();
  if (!isEdit) {
    return (
      <BottomBar>
        <Button size="sm" variant={variant} disabled={isSaving || !isValid} onPress={onSave}>
          {tLegacy('alert_form_save')}
        </Button>
      </BottomBar>
    );
  }
  return (
    <BottomBar>
      <Button size="sm" variant="flat" onPress={onDelete}>
        {tLegacy('delete')}
      </Button>
      <Button size="sm" variant={variant} disabled={!isValid} onPress={onSave}>
        {tLegacy('update')}
      </Button>
    </BottomBar>
  );
}
