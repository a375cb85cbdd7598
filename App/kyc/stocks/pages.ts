import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useKycStack } from '../stack.ts';

/** The way to the partner that provides tokenized stocks in the European Union. */
export type StockVerificationPages = {
  StartEuropeanStockFlow: undefined;
  StartCMEquity: undefined;
  ProcessingCMEquityInfo: undefined;
  /** `pending`: the partner has not answered in time. */
  ProcessingCMEquityConfirmation: { pending: boolean };
  Modal_IntlKycStack: undefined;
};

export const useStockVerificationNavigation = () => useNavigation<NativeStackNavigationProp<StockVerificationPages>>();
export const useStockVerificationStack = useKycStack<StockVerificationPages>;

/** Whether somebody knows enough of stocks to trade them. */
export type EquitiesPages = {
  StartEquitiesQuestionnaire: undefined;
  EquitiesQuestionOne: undefined;
  EquitiesQuestionTwo: undefined;
  EquitiesQuestionThree: undefined;
  EquitiesQuestionFour: undefined;
  EquitiesQuestionFive: undefined;
  EquitiesQuestionSubmit: { passedQuestionnaire?: boolean } | undefined;
};

export const useEquitiesNavigation = () => useNavigation<NativeStackNavigationProp<EquitiesPages>>();
