/** What an amount of money reads after a key was pressed: what is shown is what is sent, to the cent. */
export function typeAmount(typed: string, separator: string, decimals = 2): string {
  if (!typed) return '';
  const [whole = '', ...rest] = typed.split(separator);
  const start = whole.replace(/^0+(?=\d)/, '') || '0';
  return rest.length ? start + separator + rest.join('').slice(0, decimals) : start;
}
