/** Groups the digits of an American tax number while it is typed: "123-45-6789". */
export const groupTaxNumber = (typed: string) =>
  typed
    .replace(/\D/g, '')
    .replace(/^(\d{3})(\d{1,2})/, '$1-$2')
    .replace(/^(\d{3}-\d{2})(.+)/, '$1-$2');

export const isTaxNumber = (text: string) => /^\d{3}-\d{2}-\d{4}$/.test(text);
