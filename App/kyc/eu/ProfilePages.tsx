/*
 * Collects the answers that take more than one tap: origin on one page, work and income on the
 * other. Every entry goes into the shared form at once, so the Next button has nothing to save; it
 * only checks that no field is empty, then navigates or marks the gaps. Values from a list are
 * picked in a SelectorModal in the page's overlay, and local state says which field the open list
 * belongs to.
 */
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { dismissKeyboard } from '../../device/keyboard';
import { useForm } from '../../ui/form/useForm.ts';
import { WellButton } from '../../ui/inputs/WellButton.tsx';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { SelectorModal } from '../../ui/pages/SelectorModal.tsx';
import { useIntlKycStack } from '../intl/pages.ts';
import { employmentStatuses, industries, toSelectorOptions } from './profile.ts';

export function Demographics() {
  const { t, getLocalizedCountriesList, getLocalizedCountryName } = useLocale();
  const { navigate } = useNavigation<NavigationProp<ParamListBase>>();
  const { hasFinished } = useIntlKycStack();
  // A narrow view of the questionnaire's form: the two names must be the ones that the
  // Demographics step in form.ts lists, or the page would not count as answered.
  const [form, update] = useForm<Record<'nationality' | 'placeOfBirth', string>>();
  const [wasTried, setWasTried] = useState(false);
  // The field whose list is open, or undefined while none is. One modal serves both fields: after
  // a tap on "nationality" the chosen code is written to nationality, and the modal shows that
  // field's value as the current one.
  const [picked, setPicked] = useState<keyof typeof form>();
  return (
    <FormPage
      header={{ showBackArrow: !hasFinished }}
      heading={t('demographics')}
      button={{
        children: t('form.next'),
        // Both countries are needed to go on. A failed try only sets wasTried, so nothing is
        // marked as missing before the user has pressed the button once.
        onPress: () =>
          form.placeOfBirth && form.nationality ? navigate('FactaUsReportablePerson') : setWasTried(true),
      }}
      overlay={
        <SelectorModal
          show={picked !== undefined}
          dismiss={() => setPicked(undefined)}
          onSelect={(code) => picked && update({ [picked]: code })}
          options={getLocalizedCountriesList()}
          value={picked && form[picked]}
          title={t('account.selectCountry')}
          placeholder={t('form.placeholder.search')}
          shouldSearchValues
        />
      }
    >
      {(['nationality', 'placeOfBirth'] as const).map((field) => {
        // The form holds the country code, the button shows its name in the user's language. The
        // highlight goes by the name as well.
        const country = getLocalizedCountryName(form[field]);
        return (
          <WellButton
            key={field}
            placeholder={t(field)}
            value={country}
            onPress={() => setPicked(field)}
            highlightBorder={wasTried && !country}
          />
        );
      })}
      <FormError visible={wasTried}>{t('weNeedThisInfoByLaw')}</FormError>
    </FormPage>
  );
}

/**
 * The four fields of the Employment step in form.ts. All are strings, the income too, since it is
 * kept as typed.
 */
type Profile = Record<'annualIncome' | 'employmentStatus' | 'employer' | 'industry', string>;

export function Employment() {
  const { t } = useLocale();
  const { navigate } = useNavigation<NavigationProp<ParamListBase>>();
  const [{ annualIncome, employmentStatus, employer, industry }, update] = useForm<Profile>();
  const [wasTried, setWasTried] = useState(false);
  // Names the one list that is open. As both modals compare against it, they cannot be shown
  // together.
  const [picker, setPicker] = useState<'employmentStatus' | 'industry'>();
  // Used twice: as the options of the modal, and to find the text for the stored value.
  // "SelfEmployed" in the form appears on the button as the translation of "kycEU.selfEmployed".
  const statuses = toSelectorOptions(employmentStatuses, t);
  // What both modals have in common. Closing clears picker, whichever of them is open.
  const list = { dismiss: () => setPicker(undefined), placeholder: t('form.placeholder.search') };
  // Also called by the submit key of the text inputs, which leads from the income to the status
  // list and from the employer to the industry list. At that moment the keyboard is up, so it is
  // dismissed before the list appears.
  const open = (field: typeof picker) => {
    dismissKeyboard();
    setPicker(field);
  };
  return (
    <FormPage
      heading={t('employment')}
      button={{
        children: t('form.next'),
        // All four have to be filled, the typed and the picked ones alike. Otherwise the page
        // stays and the empty fields are highlighted.
        onPress: () =>
          annualIncome && employmentStatus && employer && industry ? navigate('Experience') : setWasTried(true),
      }}
      overlay={
        <>
          <SelectorModal
            {...list}
            show={picker === 'employmentStatus'}
            title={t('kycEU.employmentStatus')}
            options={statuses}
            value={employmentStatus}
            onSelect={(value) => update({ employmentStatus: value })}
            shouldSearchValues
          />
          <SelectorModal
            {...list}
            show={picker === 'industry'}
            title={t('kycEU.jobIndustry')}
            options={toSelectorOptions(industries, t)}
            value={industry}
            onSelect={(value) => update({ industry: value })}
            shouldSearchValues
          />
        </>
      }
    >
      <WellInput
        placeholder={t('kycEU.estimatedAnnualIncomeInEuros')}
        value={annualIncome}
        onChangeText={(text) => update({ annualIncome: text })}
        highlightBorder={wasTried && !annualIncome}
        returnKeyType="next"
        onSubmitEditing={() => open('employmentStatus')}
      />
      <WellButton
        placeholder={t('kycEU.employmentStatus')}
        value={statuses.find(([value]) => value === employmentStatus)?.[1]}
        onPress={() => open('employmentStatus')}
        highlightBorder={wasTried && !employmentStatus}
      />
      <WellInput
        placeholder={t('kycEU.employer')}
        autoComplete="organization"
        value={employer}
        onChangeText={(text) => update({ employer: text })}
        highlightBorder={wasTried && !employer}
        returnKeyType="next"
        onSubmitEditing={() => open('industry')}
      />
      <WellButton
        placeholder={t('kycEU.jobIndustry')}
        value={industry}
        onPress={() => open('industry')}
        highlightBorder={wasTried && !industry}
      />
      <FormError visible={wasTried}>{t('weNeedThisInfoByLaw')}</FormError>
    </FormPage>
  );
}
