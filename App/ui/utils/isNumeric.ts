/** True for 12 and " 12 ", false for "12abc" and "". */
export const isNumeric = (value: number | string) =>
  !Number.isNaN(Number.parseFloat(String(value))) && Number.isFinite(Number(value));
