/** The first rule that a code breaks, as the key of its text. `isRefused`: the server has said no to exactly this one. */
export function findCodeProblem(code: string, isRefused = false): string | undefined {
  if (!/^[a-z\d]*$/i.test(code)) return 'rewards.codeMustBeAlphaNumeric';
  if (code.length < 4) return 'rewards.codeMustBeAtLeastFour';
  if (!/[a-z]/i.test(code)) return 'rewards.codeMustContain';
  return isRefused ? 'rewards.codeTaken' : undefined;
}

export const isSameCode = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();
