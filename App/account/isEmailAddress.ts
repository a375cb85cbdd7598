const word = String.raw`[^\s@"<>()[\]\\.,;:]+`;
const local = String.raw`${word}(?:\.${word})*|".+"`;
const domain = String.raw`\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-z\d-]+\.)+[a-z]{2,}`;
const address = new RegExp(`^(?:${local})@(?:${domain})$`, 'i');

/** Whether an account can have such an address. A space around it, as keyboards and password managers add, is not part of it. */
export const isEmailAddress = (text: string) => address.test(text);
