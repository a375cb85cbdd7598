/*
 * Draws the button that adds the alert: a press hands `target` to `onSubmit`, and a number that
 * `isTarget` refuses disables it.
 */
import { Button } from '../../ui/buttons/Button.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { isTarget } from '../alertForm/fields.ts';

interface Props {
  target: number;
  isSaving: boolean;
  onSubmit: (target: number) => void;
}

export function SubmitButton({ target, isSaving, onSubmit }: Props) {
  const { tLegacy } = useLocale();
  return (
    <Button size="sm" loading={isSaving} disabled={!isTarget(target)} onPress={() => onSubmit(target)}>
      {tLegacy('add_alert')}
    </Button>
  );
}
