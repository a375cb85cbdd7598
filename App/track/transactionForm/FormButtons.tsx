/*
 * Draws the save button of a form and, for an existing entry, a delete button beside it. The
 * caller has one isSaving for both actions, so the component remembers which button was pressed
 * and shows the spinner there. While either is at work, both are disabled.
 */
import { useState } from 'react';
import { Button } from '../../ui/buttons/Button.tsx';
import type { ButtonVariant } from '../../ui/buttons/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomBar } from './BottomBar.tsx';

interface Props {
  variant?: ButtonVariant;
  isEdit: boolean;
  isSaving: boolean;
  isValid: boolean;
  /** Of the button that makes a new entry. */
  saveText: string;
  onSave: () => void;
  onDelete: () => void;
}

/** Of a form for one entry. The button that was pressed tells that it is at work. */
export function FormButtons({ variant, isEdit, isSaving, isValid, saveText, onSave, onDelete }: Props) {
  const { tLegacy } = useLocale();
  // Counts only while isSaving is true, so it needs no reset when a request ends.
  const [isDeleting, setIsDeleting] = useState(false);
  return (
    <BottomBar>
      {isEdit && (
        <Button
          size="sm"
          variant="flat"
          loading={isSaving && isDeleting}
          disabled={isSaving}
          onPress={() => {
            setIsDeleting(true);
            onDelete();
          }}
        >
          {tLegacy('delete')}
        </Button>
      )}
      <Button
        size="sm"
        variant={variant}
        loading={isSaving && !isDeleting}
        disabled={isSaving || !isValid}
        onPress={() => {
          // Clears a delete that was tried earlier, or the spinner would show on the wrong button.
          setIsDeleting(false);
          onSave();
        }}
      >
        {isEdit ? tLegacy('update') : saveText}
      </Button>
    </BottomBar>
  );
}
