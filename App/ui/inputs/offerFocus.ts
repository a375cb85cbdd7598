import { getFocusedField } from '../../device/keyboard';

/**
 * For a focus that comes late, when a page has slid in or a window has gone: whoever types elsewhere by then goes on there.
 * `before` had the focus when the wish arose. The field of a page often keeps it while the next page slides in.
 */
export function offerFocus(field: { focus: () => void } | null, before?: unknown) {
  const focused = getFocusedField();
  if (!focused || focused === before) field?.focus();
}
