import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';

export interface TradingForm {
  /** "referral": whoever came because of a code is asked for it. */
  attribution?: string;
  region: TOVRA_REGIONS;
}

export interface TradingPages {
  'Region Check': undefined;
  TradingPoweredByTovra: undefined;
  ReferralCodeForm: undefined;
  CryptoTradingEnabled: { subtextTranslationKey?: string } | undefined;
  KycStack: undefined;
  IntlKycStack: undefined;
}

export const useTradingNavigation = () =>
  useNavigation<NavigationProp<{ [Page in keyof TradingPages]: TradingPages[Page] }>>();
