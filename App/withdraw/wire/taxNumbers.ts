// Punctuation is kept and sent as typed: only digits count.
const countDigits = (text: string) => text.replace(/\D/g, '').length;

/** CPF (11 digits) or CNPJ (14). */
export const isBrazilianTaxId = (text: string) => [11, 14].includes(countDigits(text));

export const isCuitCuil = (text: string) => countDigits(text) === 11;
export const isCbuCvu = (text: string) => countDigits(text) === 22;
