/** The exchange may write amounts as texts: nothing could be added up, and pages that round them would end. */
export const readNumbers = <Item extends object>(item: Item, ...fields: (keyof Item)[]): Item => ({
  ...item,
  ...Object.fromEntries(
    fields.filter((field) => typeof item[field] === 'string').map((field) => [field, Number(item[field])]),
  ),
});
