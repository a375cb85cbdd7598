import { subYears } from 'date-fns/subYears';
import { useRef, useState } from 'react';
import type { ScrollViewInstance, TextInputInstance } from 'react-native';
import { environment } from '../../core/environment.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraCountry, selectTovraState } from '../../core/tovraUser/selectors.ts';
import { dismissKeyboard } from '../../device/keyboard';
import { openUrlInAppBrowser } from '../../shell/open/browser.ts';
import { useContactSupport } from '../../shell/open/useContactSupport.ts';
import { useForm } from '../form/useForm.ts';
import { WellButton } from '../inputs/WellButton.tsx';
import { WellInput } from '../inputs/WellInput.tsx';
import { useLocale } from '../locale/context.ts';
import { DatePickerSheet } from '../modals/DatePickerSheet';
import { PromptModal } from '../modals/PromptModal.tsx';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { useModalState } from '../utils/useModalState.ts';
import { type AgeProblem, findAgeProblem } from './age.ts';
import { FormError, FormPage } from './FormPage.tsx';

interface Props {
  onNext: () => void;
  loading?: boolean;
}
interface Fields {
  firstName?: string;
  lastName?: string;
  /** A text after a restart: kept forms are stored as JSON. */
  dateOfBirth?: Date | string | null;
}

export function NameAndDoBFormPage({ onNext, loading = false }: Props) {
  const { t, formatDateTime } = useLocale();
  const [{ firstName = '', lastName = '', dateOfBirth: stored }, update] = useForm<Fields>();
  const dateOfBirth = stored ? new Date(stored) : undefined;
  const [wasTried, setWasTried] = useState(false);
  const [problem, setProblem] = useState<AgeProblem>();
  const [isPickerShown, showPicker, hidePicker] = useModalState();
  const lastNameInput = useRef<TextInputInstance>(null);
  const scroll = useRef<ScrollViewInstance>(null);

  const openPicker = () => {
    dismissKeyboard();
    showPicker();
    setTimeout(() => scroll.current?.scrollToEnd(), 50);
  };
  const next = () => {
    setWasTried(true);
    hidePicker();
    const found = findAgeProblem(dateOfBirth);
    setProblem(found);
    if (!found && firstName && lastName && dateOfBirth) onNext();
  };

  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('kyc.whatIsYourName')}
      subtext={t('kyc.inputAsStatedOnGovernmentDocs')}
      button={{ loading, onPress: next, children: t('form.next') }}
      scrollRef={scroll}
      overlay={
        <>
          <DatePickerSheet
            visible={isPickerShown}
            value={dateOfBirth}
            initialDate={subYears(new Date(), 30)}
            onChange={(date: Date) => update({ dateOfBirth: date })}
            dismiss={hidePicker}
          />
          <AgePrompts problem={problem} close={() => setProblem(undefined)} />
          <RestrictedRegionPrompt />
        </>
      }
    >
      <WellInput
        placeholder={t('legalFirstName')}
        autoComplete="given-name"
        textContentType="givenName"
        value={firstName}
        onChangeText={(text) => update({ firstName: text })}
        onFocus={hidePicker}
        highlightBorder={wasTried && !firstName}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => lastNameInput.current?.focus()}
      />
      <WellInput
        ref={lastNameInput}
        placeholder={t('legalLastName')}
        autoComplete="family-name"
        textContentType="familyName"
        value={lastName}
        onChangeText={(text) => update({ lastName: text })}
        onFocus={hidePicker}
        highlightBorder={wasTried && !lastName}
        returnKeyType="next"
        onSubmitEditing={openPicker}
      />
      <WellButton
        placeholder={t('dateOfBirth')}
        value={dateOfBirth && formatDateTime(dateOfBirth, 'L')}
        onPress={openPicker}
        highlightBorder={wasTried && !dateOfBirth}
      />
      <FormError visible={wasTried && !(firstName && lastName && dateOfBirth)}>
        {t('allFieldsMustBeFilledIn')}
      </FormError>
    </FormPage>
  );
}

export function AgePrompts({ problem, close }: { problem?: AgeProblem; close: () => void }) {
  const { t } = useLocale();
  const contactSupport = useContactSupport('KYC (99+)', { category: 'IDENTITY_VERIFICATION' });
  return (
    <>
      <PromptModal
        visible={problem === 'tooYoung'}
        titleText={t('ageRestricted')}
        subText={t('servicesAreNotDirectedToUnder18')}
        buttonText={t('form.ok')}
        onButtonPress={close}
      />
      <PromptModal
        visible={problem === 'tooOld'}
        titleText={t('contactSupport')}
        subText={t('pleaseContactSupportForRegistration')}
        buttonText={t('sendEmail')}
        onButtonPress={() => {
          close();
          contactSupport();
        }}
        textOptionText={t('form.notNow')}
        onTextOptionPress={close}
      />
    </>
  );
}

/** The exchange takes nobody from the state of New York. The prompt says so; it holds nobody back. */
function RestrictedRegionPrompt() {
  const { t } = useLocale();
  const { background } = useThemeColors();
  const country = useAppSelector(selectTovraCountry);
  const state = useAppSelector(selectTovraState);
  const place = `${country}-${state}`;
  const [closedFor, setClosedFor] = useState<string>();
  const close = () => setClosedFor(place);
  return (
    <PromptModal
      visible={place === 'US-NY' && closedFor !== place}
      titleText={t('restrictedRegion')}
      subText={t('vellarinDoesNotOnboardAccountsFromRestrictedStates')}
      buttonText={t('form.ok')}
      onButtonPress={close}
      textOptionText={t('moreDetailsHere')}
      onTextOptionPress={() => {
        close();
        void openUrlInAppBrowser(environment.termsUrl, { uiWebviewBackground: background, safariFromBottom: false });
      }}
    />
  );
}
