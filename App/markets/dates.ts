/** Completes a date-and-time text to its full UTC form. Server times are UTC unless they name a zone. */
export function normalizeIsoDate<Text extends string | null | undefined>(date: Text): Text | string {
  if (!date || /(Z|T.*[+-]\d\d(:?\d\d)?)$/.test(date)) return date;
  const [day, time] = date.split('T');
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
