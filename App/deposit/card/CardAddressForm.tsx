import { useEffect, useEffectEvent, useState } from 'react';
import { useLocale } from '../../ui/locale/context.ts';
import { AddressAutocompletePage } from '../../ui/pages/AddressAutocompletePage.tsx';
import { AddressFormPage } from '../../ui/pages/AddressFormPage.tsx';
import { ProcessingPage } from '../../ui/pages/ProcessingPage.tsx';
import { useSubmitCreateCircleCard } from './useSubmitCreateCircleCard.ts';

/** While the exchange takes the card. */
function Processing() {
  const { t } = useLocale();
  return (
    <ProcessingPage
      isHeld
      heading={t('cards.uploadingYourCardInfo')}
      text={t('cards.pleaseWaitWhileYourCardInfoIsProcessed')}
    />
  );
}

type Way = 'search' | 'found' | 'form';

/** Where the card's statements go. An address that the search knows whole is sent at once. */
export function CardAddressForm() {
  const [submit, loading] = useSubmitCreateCircleCard();
  const [way, setWay] = useState<Way>('search');

  // The form around the page holds the address only after the search has told of it.
  const sendFound = useEffectEvent(async () => {
    await submit();
    // Whoever comes back after a refusal finds a button.
    setWay('form');
  });
  useEffect(() => {
    if (way === 'found') void sendFound();
  }, [way]);

  if (loading || way === 'found') return <Processing />;
  const texts = { heading: 'billingAddress', subtext: 'cards.enterAddressAssociatedWithThisCard' };
  if (way === 'search')
    return <AddressAutocompletePage {...texts} onManualEntry={() => setWay('form')} onNext={() => setWay('found')} />;
  return <AddressFormPage {...texts} addingCard buttonText="cards.addCard" loading={loading} onNext={submit} />;
}
