type Rule = (address: string) => boolean;

/**
 * Decides about the addresses of a web view, and only once about each that is shown: phones ask before most loads, but
 * report what is shown over and over, with some that they never asked about. Android does not wait long for an answer.
 */
export function createAddressJudge() {
  let last: { address: string; isAllowed: boolean } | undefined;
  const beforeLoad = (address: string, mayLoad: Rule) => {
    last = { address, isAllowed: mayLoad(address) };
    return last.isAllowed;
  };
  return {
    beforeLoad,
    shown: (address: string, mayLoad: Rule) =>
      last?.address === address ? last.isAllowed : beforeLoad(address, mayLoad),
  };
}
