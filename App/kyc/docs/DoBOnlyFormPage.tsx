import { subYears } from 'date-fns/subYears';
import { useRef, useState } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { dismissKeyboard } from '../../device/keyboard';
import { useForm } from '../../ui/form/useForm.ts';
import { WellButton } from '../../ui/inputs/WellButton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { DatePickerSheet } from '../../ui/modals/DatePickerSheet';
import { type AgeProblem, findAgeProblem } from '../../ui/pages/age.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { AgePrompts } from '../../ui/pages/NameAndDoBFormPage.tsx';
import { useModalState } from '../../ui/utils/useModalState.ts';

interface Props {
  onAdditionalKycNext: () => void;
  loading?: boolean;
}

export function DoBOnlyFormPage({ onAdditionalKycNext, loading }: Props) {
  const { t, formatDateTime } = useLocale();
  const [dateOfBirth, setDateOfBirth] = useForm<Date | undefined>('dateOfBirth');
  const [wasTried, setWasTried] = useState(false);
  const [problem, setProblem] = useState<AgeProblem>();
  const [isPickerShown, showPicker, hidePicker] = useModalState();
  const scroll = useRef<ScrollViewInstance>(null);
  const isMissing = wasTried && !dateOfBirth;

  const next = () => {
    setWasTried(true);
    hidePicker();
    const found = findAgeProblem(dateOfBirth);
    setProblem(found);
    if (dateOfBirth && !found) onAdditionalKycNext();
  };
  return (
    <FormPage
      heading={t('kyc.whatIsYourDateOfBirth')}
      subtext={t('kyc.inputAsStatedOnGovernmentDocs')}
      button={{ loading, onPress: next, children: t('form.next') }}
      scrollRef={scroll}
      overlay={
        <>
          <DatePickerSheet
            visible={isPickerShown}
            value={dateOfBirth}
            initialDate={subYears(new Date(), 30)}
            onChange={setDateOfBirth}
            dismiss={hidePicker}
          />
          <AgePrompts problem={problem} close={() => setProblem(undefined)} />
        </>
      }
    >
      <WellButton
        placeholder={t('dateOfBirth')}
        value={dateOfBirth && formatDateTime(dateOfBirth, 'L')}
        onPress={() => {
          dismissKeyboard();
          showPicker();
          setTimeout(() => scroll.current?.scrollToEnd(), 50);
        }}
        highlightBorder={isMissing}
      />
      <FormError visible={isMissing}>{t('allFieldsMustBeFilledIn')}</FormError>
    </FormPage>
  );
}
