import { type EUKycFormState, euKycPages, initialEUKycForm } from './form.ts';
import { declarations, employmentStatuses, industries } from './profile.ts';
import { getQuestion } from './questions.ts';

// For tests only.

/** A questionnaire that somebody has gone through: each question has the first answer, or the right one. */
export const answeredEUKycForm: EUKycFormState = {
  ...initialEUKycForm,
  placeOfBirth: 'DEU',
  nationality: 'DEU',
  confirmedWillUpdateFatcaUs: true,
  annualIncome: '40000',
  employer: 'Weber',
  employmentStatus: employmentStatuses[0]?.[0] ?? '',
  industry: industries[0]?.[0] ?? '',
  ...Object.fromEntries(Object.entries(declarations).map(([field, { no }]) => [field, no])),
  ...Object.fromEntries(
    euKycPages.flatMap((page) => {
      const question = getQuestion(page);
      return question ? [[question.field, question.correct ?? question.answers[0]?.[0]]] : [];
    }),
  ),
};
