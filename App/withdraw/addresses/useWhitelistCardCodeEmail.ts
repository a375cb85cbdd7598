import { generateWhitelistCardDeeplink } from '../../shell/open/linkFormats.ts';
import { useMailedCode } from './useMailedCode.ts';

/** Mails the link that puts the debit card on the list of approved destinations. */
export const useWhitelistCardCodeEmail = (showBanner: boolean) =>
  useMailedCode(generateWhitelistCardDeeplink, showBanner);
