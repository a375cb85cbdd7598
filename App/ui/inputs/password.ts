/** [valid, which of the two rules hold] */
export function examinePassword(password: string) {
  // Counted by code point: an emoji such as "😀" is one character, where length would say two.
  const hasMinLength = [...password].length >= 8;
  const hasOneDigitAndOneChar = /[a-z]/i.test(password) && /\d/.test(password) && !/[\n\r\u2028\u2029]/.test(password);
  return [hasMinLength && hasOneDigitAndOneChar, { hasMinLength, hasOneDigitAndOneChar }] as const;
}

export const checkValidPassword = (password: string) => examinePassword(password)[0];
