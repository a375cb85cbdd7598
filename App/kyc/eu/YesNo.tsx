/*
 * Asks a declaration with two rows, "no" and "yes". The page calls useYesNo and hands its result
 * to YesNo, so it can read picked and set wasTried from its own button.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError } from '../../ui/pages/FormPage.tsx';
import { declarations } from './profile.ts';
import { QuestionCheckRow } from './QuestionCheckRow.tsx';

/**
 * Names for the screen only; the word that goes into the form comes from declarations.
 */
type Answer = 'no' | 'yes';

/**
 * A declaration. A page that opens anew asks again, whatever was answered before; the form keeps the last answer even when
 * it was tapped away.
 */
export function useYesNo(field: keyof typeof declarations) {
  const [, setValue] = useForm<string>(field);
  const [picked, setPicked] = useState<Answer>();
  const [wasTried, setWasTried] = useState(false);
  return {
    picked,
    wasTried,
    setWasTried,
    // The stored word depends on the field: "yes" becomes "Yes" for qualifiedExperience but stays
    // "yes" for pepQuestion.
    pick: (answer: Answer) => {
      // A second tap on the same answer unticks it, and the page counts as unanswered again.
      setPicked(answer === picked ? undefined : answer);
      setValue(declarations[field][answer]);
      setWasTried(false);
    },
  };
}

export function YesNo({ picked, wasTried, pick }: ReturnType<typeof useYesNo>) {
  const { t } = useLocale();
  return (
    <View>
      {(['no', 'yes'] as const).map((answer) => (
        <QuestionCheckRow
          key={answer}
          text={t(answer)}
          optionSelected={picked === answer}
          onPress={() => pick(answer)}
        />
      ))}
      <FormError isUnderBox visible={wasTried && !picked}>
        {t('pleaseSelectOne')}
      </FormError>
    </View>
  );
}
