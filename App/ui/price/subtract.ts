/** What one amount has over another: nothing, where only the last binary digits differ, as of 0.1 + 0.2 and 0.3. */
export function subtract(amount: number, other: number): number {
  const difference = amount - other;
  return Math.abs(difference) < Math.abs(amount) * 1e-12 ? 0 : difference;
}
