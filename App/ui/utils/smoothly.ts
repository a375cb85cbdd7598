/**
 * For long lists whose rows hold many texts. By themselves lists draw ten rows at once, which takes several pictures' time,
 * and keep ten screens of them on either side, all of which are laid out again with each new row.
 */
export const smoothly = { maxToRenderPerBatch: 2, updateCellsBatchingPeriod: 16, windowSize: 11 };
