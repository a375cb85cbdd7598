export const maximumNameLength = 20;

/** A longer name that came from the server can be shortened, never lengthened. */
export const canRename = (current: string, next: string) =>
  next.length <= maximumNameLength || next.length < current.length;
