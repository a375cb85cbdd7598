const WARNED_FROM_AGE = 55;

/** Whom swindlers like to call is warned before linking a bank or a card. False for a date that cannot be read. */
export function isOldEnoughForWarning(dateOfBirth: string | undefined, today = new Date()): boolean {
  const [year = Number.NaN, month = Number.NaN, day = Number.NaN] = (dateOfBirth ?? '')
    .slice(0, 10)
    .split('-')
    .map(Number);
  const birthday = new Date(year + WARNED_FROM_AGE, month - 1, day);
  return birthday <= today;
}
