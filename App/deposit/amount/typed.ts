/** An amount, as the region writes it and as it was read then: the phone's region may change before it is sent. */
export interface TypedAmount {
  size: string;
  /** NaN for none. */
  amount: number;
}

export const nothingTyped: TypedAmount = { size: '', amount: Number.NaN };
