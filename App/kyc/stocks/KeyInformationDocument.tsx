/*
 * Asks the user to review the key information of a tokenized stock and stores that he has done so.
 * The asset and the step after it come in as route params; one press of the button sets the
 * onboarding key for that asset, closes the page and opens what follows.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { enableOnboardingKey } from '../../core/onboarding/actions.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { SIDES } from '../../invest/enums.ts';
import { stockDocuments } from '../../invest/stockDocuments.ts';
import { getKeyInformationFlag } from '../../invest/trade/keyInformation.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { PageLink } from '../PageLink.tsx';

/** Comes before the first purchase of each kind of tokenized stock, and leads on to it. */
export function KeyInformationDocument() {
  const { t } = useLocale();
  const { text2 } = useThemeColors();
  const dispatch = useAppDispatch();
  const { assetSymbol, next } = useRoute<RouteProp<RootRoutes, 'KeyInformationDocument'>>().params;
  const leave = useLeaveScreen();
  // A ref, not state: it changes at once, so a second tap that comes before the next render
  // already finds it set.
  const isRead = useRef(false);
  const goOn = () => {
    // A second tap would close the trade.
    if (isRead.current) return;
    isRead.current = true;
    dispatch(enableOnboardingKey(getKeyInformationFlag(assetSymbol)));
    // This page has to go before the next one opens; in the other order it could be the new page
    // that gets closed.
    leave();
    // 'plan' opens the recurring buys and a missing `next` opens a purchase. With any other value
    // the page just closes.
    if (next === 'plan') mainNav.navigate('Modal_RecurringBuysStack', { assetSymbol, recurringBuyFlow: true });
    else if (!next) mainNav.navigate('Modal_QuickTradeStack', { assetSymbol, side: SIDES.BUY });
  };
  return (
    <DismissContext value={leave}>
      <FormPage
        header={{ showBackArrow: false }}
        heading={t('tokenizedEquities.readKeyInfoDoc')}
        note={
          <>
            <VLText textStyle="p" color={text2}>
              {t('tokenizedEquities.pleaseReview')}
            </VLText>
            <PageLink url={stockDocuments.productTerms}>{t('tokenizedEquities.reviewDoc')}</PageLink>
          </>
        }
        button={{ children: t('disclaimer.understand'), onPress: goOn }}
      />
    </DismissContext>
  );
}
