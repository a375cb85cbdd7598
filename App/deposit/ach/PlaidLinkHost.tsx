import { NavigationContext } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { VLEvent } from '../../core/analytics/events.ts';
import { onUrl } from '../../device/links';
import { overPages } from '../../shell/open/mainNav.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { TopLayer } from '../../ui/modals/TopLayer';
import { useOpening } from '../../ui/modals/useOpening.ts';
import { VendorPage } from '../../ui/pages/VendorPage.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import {
  getPlaidAddress,
  PLAID_OAUTH_REDIRECT_URI,
  type PlaidEnd,
  type PlaidVisit,
  plaidVisits,
  readPlaidEnd,
  readPlaidEvent,
} from '../../vendors/plaid.ts';

const isReturn = (address: string) => address.startsWith(`${PLAID_OAUTH_REDIRECT_URI}?`);

/** Shows Plaid Link, above sheets as well. Mounted once; what asks for a second visit meanwhile is not heard. */
export function PlaidLinkHost() {
  const { t } = useLocale();
  const [visit, setVisit] = useState<PlaidVisit>();
  /** Where the user came back from the bank's own site. */
  const [returned, setReturned] = useState<string>();
  const isOpen = useOpening(visit !== undefined);

  useEffect(() => plaidVisits.on((next) => setVisit((open) => open ?? next)), []);
  // A bank's app comes back by a link.
  const comeBack = useEffectEvent((address: string) => {
    if (visit && isReturn(address)) setReturned(address);
  });
  useEffect(() => onUrl((address) => comeBack(address)), []);

  if (!visit || !isOpen) return null;
  const end = (how: PlaidEnd | { returned: string }) => {
    if ('returned' in how) return setReturned(how.returned);
    setVisit(undefined);
    setReturned(undefined);
    if ('success' in how) visit.onSuccess(how.success);
    else visit.onExit?.(how.exit);
  };
  const close = () => end({ exit: {} });
  return (
    <TopLayer onBack={close}>
      <NavigationContext value={overPages as never}>
        <DismissContext value={close}>
          <SafeAreaScreen>
            <ScreenHeader title={t('bankAccounts.bankAccount')} showBackArrow={false} showDismiss />
            <VendorPage
              url={getPlaidAddress(visit.token, returned)}
              findEnd={(address) => (isReturn(address) ? { returned: address } : readPlaidEnd(address))}
              onEnd={end}
              isOwn={(address) => {
                const event = readPlaidEvent(address);
                if (event) AnalyticsLegacy.logEvent(VLEvent.PLAID_LINK_EVENT, event);
                // What the page reports on its way leads nowhere.
                return !address.startsWith('plaidlink:');
              }}
            />
          </SafeAreaScreen>
        </DismissContext>
      </NavigationContext>
    </TopLayer>
  );
}
