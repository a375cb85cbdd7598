const digitOf = (letter: string) => Number.parseInt(letter, 36);

/**
 * Whether that can be the number of an account, where IBANs are usual. Two digits at its start check each IBAN. What
 * begins with a digit is a plain account number: many banks outside Europe have no IBAN.
 */
export function isAccountNumber(typed: string): boolean {
  const number = typed.replace(/\s/g, '').toUpperCase();
  if (!/^[A-Z]/.test(number)) return number !== '';
  if (!/^[A-Z]{2}\d{2}[A-Z\d]{11,30}$/.test(number)) return false;
  const digits = [...number.slice(4), ...number.slice(0, 4)].map(digitOf).join('');
  return BigInt(digits) % 97n === 1n;
}
