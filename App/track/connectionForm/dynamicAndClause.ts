/** "A", "A and B", "A, B and C". */
export const dynamicAndClause = (items: string[], conjunction = 'and') =>
  items.length < 2 ? (items[0] ?? '') : `${items.slice(0, -1).join(', ')} ${conjunction} ${items.at(-1)}`;
