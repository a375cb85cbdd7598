import type { ExchangeConnection } from '../connections/types.ts';

/** A portfolio that a connection syncs into. */
export interface PortfolioLink {
  connectionId: string;
  portfolioId: string;
}

export interface PickedPortfolios {
  /** Links that the form is to drop. */
  disabledConnections: PortfolioLink[];
  enabledPortfolios: string[];
}

export interface ConnectionDetailsParams {
  exchangeId: string;
  isEdit?: boolean;
  /** The connection to edit. The form reads all but the id from the store: keys have no place among route parameters. */
  integration?: Pick<ExchangeConnection, 'id'>;
  /** Called after a successful submit, in place of leaving the form. */
  onSubmit?: () => void;
}

export interface PortfolioPickerParams {
  /** The form's own connection, once it is stored. */
  connectionId?: string;
  enabledPortfolios: string[];
  exchangeId: string;
  onChange: (picked: PickedPortfolios) => void;
}

/** The routes that every stack with exchange connections has. */
export type ConnectionRoutes = {
  AddConnection: { onSubmit?: () => void } | undefined;
  'Select Portfolio to Connect': PortfolioPickerParams;
  'Connection Details': ConnectionDetailsParams;
  'Exchange Connection Home': { onSubmit?: () => void; portfolioId?: string; dismissible?: boolean } | undefined;
};
