import type { TovraCoin } from './types.ts';

/** Whether a search finds a coin, by either of its names or its symbol. An empty text finds all. */
export const isFound = ({ vellarinName, name, id }: Pick<TovraCoin, 'vellarinName' | 'name' | 'id'>, text: string) =>
  [vellarinName, name, id].some((word) => word?.toLowerCase().includes(text.trim().toLowerCase()));
