/** An amount, as the region writes it and as it was read then: the phone's region may change before it is sent. */
export interface TypedAmount {
  size: string;
  /** NaN for none. */
  amount: number;
}

export const nothingTyped: TypedAmount = { size: '', amount: Number.NaN };

/** Two decimal separators are a slip. Read all the same, "12.50," would be 1250 on Android. */
export const isSlip = (text: string) => /[.,]\d{0,2}[.,]\d{0,2}$/.test(text.trim());
