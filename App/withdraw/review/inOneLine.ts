/** A stranger's link may have written it: lines of nothing must not push what counts out of sight. */
export const inOneLine = (text: unknown) =>
  String(text ?? '')
    .trim()
    .replace(/\s+/g, ' ');
