import { useLocale } from '../../ui/locale/context.ts';
import { Exchanges } from '../../wallet/enums.ts';
import type { TravelRuleInfo as KnownTravelRuleInfo } from '../../wallet/wallets/records.ts';

/** What the law of Japan asks about a withdrawal: who receives it, and whether it goes to another exchange. */
export interface TravelRuleInfo extends Omit<KnownTravelRuleInfo, 'recipientName'> {
  recipientName?: string | null;
  /** Asked of those who receive it themselves: what the exchange knows of them still holds. */
  nameAndAddressUnchanged?: boolean;
  sendingToExchange?: boolean;
  /** The name of an exchange that is not on the list. */
  otherExchange?: string;
}

/** The first thing that is missing, as a key of the catalogue; nothing for complete answers. */
export function findMissingAnswer(info: TravelRuleInfo | null | undefined): string | undefined {
  if (!info) return 'travelRule.missingYourTravelRuleInformation';
  const { recipientName, senderIsRecipient, nameAndAddressUnchanged, sendingToExchange, exchange, otherExchange } =
    info;
  if (!recipientName && !senderIsRecipient) return 'travelRule.pleaseSpecifyRecipientName';
  if (senderIsRecipient && !nameAndAddressUnchanged) return 'travelRule.pleaseConfirmYourNameAndAddress';
  if (sendingToExchange && (!exchange || (exchange === Exchanges.other && !otherExchange)))
    return 'travelRule.pleaseSpecifyExchange';
  return undefined;
}

/** [whether nothing is missing, else what is]. */
export function useIsTravelRuleInfoComplete(
  info: TravelRuleInfo | null | undefined,
): [isComplete: boolean, message: string | null] {
  const { t } = useLocale();
  const missing = findMissingAnswer(info);
  return [!missing, missing ? t(missing) : null];
}
