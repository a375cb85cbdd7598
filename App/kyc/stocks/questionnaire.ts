import type { EquitiesPages } from './pages.ts';

/** Nobody has answered yet. */
const OPEN = 99;

/** The answers, in the exchange's words and order. A single choice is told by its place in the list. */
export const noAnswers = {
  stock_etfs: false,
  futures_options_and_other_derivatives: false,
  others: false,
  what_volume_did_you_trade_for_the_past_3_years: OPEN,
  what_is_the_maximum_loss_of_the_stock_price_could_be: OPEN,
  how_often_did_you_trade: OPEN,
  currency_rate: false,
  stock_price_changing: false,
  company_bankruptcy: false,
  // Asked by no page any more; the exchange still wants them.
  nothing_from_this_list: false,
  no_i_didnt_trade: false,
};
export type DagQuestionnaireData = typeof noAnswers;

type Field<Value> = {
  [Name in keyof DagQuestionnaireData]: DagQuestionnaireData[Name] extends Value ? Name : never;
}[keyof DagQuestionnaireData];

interface Question {
  /** Key of its text; those of the options begin with it. */
  text: string;
  /** One for each option when several may be chosen, else the one that keeps the place of the chosen option. */
  fields: Field<boolean>[] | Field<number>;
  options: number;
  next: keyof EquitiesPages;
}

export const questions = {
  EquitiesQuestionOne: {
    text: 'tokenizedEquities.questionOne',
    fields: ['stock_etfs', 'futures_options_and_other_derivatives', 'others'],
    options: 3,
    next: 'EquitiesQuestionTwo',
  },
  EquitiesQuestionTwo: {
    text: 'tokenizedEquities.questionTwo',
    fields: 'what_volume_did_you_trade_for_the_past_3_years',
    options: 4,
    next: 'EquitiesQuestionThree',
  },
  EquitiesQuestionThree: {
    text: 'tokenizedEquities.questionThree',
    fields: 'how_often_did_you_trade',
    options: 3,
    next: 'EquitiesQuestionFour',
  },
  EquitiesQuestionFour: {
    text: 'tokenizedEquities.questionFour',
    fields: ['currency_rate', 'stock_price_changing', 'company_bankruptcy'],
    options: 3,
    next: 'EquitiesQuestionFive',
  },
  EquitiesQuestionFive: {
    text: 'tokenizedEquities.questionFive',
    fields: 'what_is_the_maximum_loss_of_the_stock_price_could_be',
    options: 4,
    next: 'EquitiesQuestionSubmit',
  },
} satisfies Record<string, Question>;
export type QuestionName = keyof typeof questions;

/** What the chosen options, by their places, come to in the record. */
export function toAnswers({ fields }: Pick<Question, 'fields'>, chosen: ReadonlySet<number>) {
  if (typeof fields === 'string') return { [fields]: [...chosen][0] ?? OPEN };
  return Object.fromEntries(fields.map((field, place) => [field, chosen.has(place)]));
}

/** Who has hardly traded, or believes that stocks never fall, is warned. The exchange gets the answers all the same. */
export const hasPassed = (answers: DagQuestionnaireData) =>
  answers.what_volume_did_you_trade_for_the_past_3_years !== 3 &&
  answers.how_often_did_you_trade < 1 &&
  answers.what_is_the_maximum_loss_of_the_stock_price_could_be < 3;
