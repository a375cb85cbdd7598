/** Japanese banks and their branches, by code. The package has no types of its own. */
declare module 'zengin-code' {
  interface Entry {
    code: string;
    name: string;
  }
  const banks: Record<string, Entry & { branches: Record<string, Entry> }>;
  export default banks;
}
