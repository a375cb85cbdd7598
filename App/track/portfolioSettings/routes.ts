/*
 * Gives the types of the routes around the portfolio settings and a navigation hook bound to them.
 * The screens for connections and currency answer through callbacks in their params and not
 * through the store, so a choice reaches the form without being saved.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { Coin } from '../../markets/coins/types.ts';
import type { ConnectionRoutes } from '../connectionForm/types.ts';
import type { EnabledConnections } from './enabledConnections.ts';

export interface PortfolioSettingsParams {
  /** Otherwise a new portfolio is made. */
  isEdit: boolean;
  portfolioId?: string;
  /**
   * Keeps a deletion from also popping the main navigator.
   */
  fromManagePortfolios?: boolean;
}

export interface ConnectionSelectorParams {
  enabledConnections: EnabledConnections;
  /** Called once, when the selector closes. */
  onChange: (enabledConnections: EnabledConnections) => void;
  portfolioId: string;
}

export interface DefaultFiatParams {
  coin?: Coin;
  onUpdateDefaultFiat: (coin: Coin) => void;
}

export type PortfolioSettingsRoutes = ConnectionRoutes & {
  'Portfolio Settings': PortfolioSettingsParams;
  ConnectionSelector: ConnectionSelectorParams;
  'Default Fiat Currency Setting': DefaultFiatParams;
};

export const useSettingsNavigation = () => useNavigation<NativeStackNavigationProp<PortfolioSettingsRoutes>>();
