import { type Attempts, addOnce } from '../../core/requests/addOnce.ts';
import { quietly } from '../../core/requests/exchange.ts';
import type { Thunk } from '../../core/requests/types.ts';
import {
  createPortfolio,
  getPortfolios,
  type NewPortfolio,
  patchPortfolio,
  setSelectedPortfolioId,
} from './actions.ts';
import { selectPortfolioIds } from './selectors.ts';
import type { Portfolio } from './types.ts';

const isMadeOf = (
  { defaultFiatCoin, name, portfolioSettings }: Portfolio,
  { colorArray, defaultFiatCoinId, name: wantedName }: NewPortfolio,
) =>
  name === wantedName &&
  defaultFiatCoin?.id === defaultFiatCoinId &&
  JSON.stringify(portfolioSettings?.colorArray) === JSON.stringify(colorArray);

/** Makes and selects one portfolio, whatever answers get lost. */
export const addPortfolio =
  (
    attempts: Attempts<NewPortfolio>,
    fields: NewPortfolio,
  ): Thunk<Promise<{ isAdded: boolean; portfolioId?: string }>> =>
  async (dispatch, getState) => {
    let createdId: string | undefined;
    const { isAdded, foundId } = await addOnce(attempts, {
      fields,
      knownIds: selectPortfolioIds(getState()),
      send: async () => {
        const result = await dispatch(createPortfolio(fields));
        if (!result.error) createdId = result.payload.portfolio?.id;
        return result;
      },
      read: async (isQuiet) => {
        const { error, payload } = await dispatch(isQuiet ? quietly(getPortfolios()) : getPortfolios());
        return error ? undefined : payload.results;
      },
      isMadeOf,
      change: (portfolioId) => dispatch(patchPortfolio({ ...fields, portfolioId })),
    });
    if (isAdded && foundId) dispatch(setSelectedPortfolioId(foundId));
    return { isAdded, portfolioId: foundId ?? createdId };
  };
