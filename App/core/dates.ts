/**
 * Completes a date-and-time text to its full UTC form. Server times are UTC unless they name a zone. Browsers also read
 * many other forms, such as one with a blank before the time; phones do not.
 */
export function normalizeIsoDate<Text extends string | null | undefined>(date: Text): Text | string {
  if (!date || !/^\d{4}-\d\d-\d\d([T ]|$)/.test(date)) return date;
  const text = date.replace(' ', 'T');
  if (/(Z|T.*[+-]\d\d(:?\d\d)?)$/.test(text)) return text;
  const [day, time] = text.split('T');
  const pieces = time ? time.split(':') : [];
  while (pieces.length < 2) pieces.push('00');
  if (pieces.length === 2) {
    pieces.push('00.000');
  } else {
    const [seconds, fraction = '000'] = (pieces.pop() ?? '').split('.');
    pieces.push(`${seconds}.${fraction}`);
  }
  return `${day}T${pieces.join(':')}Z`;
}
