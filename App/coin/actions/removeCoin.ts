import type { Thunk } from '../../core/requests/types.ts';
import { selectCoinWatchByIdThunk } from '../../track/coinWatches/selectors.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { showPrompt } from '../../ui/modals/prompt.ts';

/** The server removes with a coin what is held of it: who holds some is asked first. */
export const removeCoin =
  (coinWatchId: string, remove: () => void): Thunk<void> =>
  (_dispatch, getState) => {
    const coinWatch = selectCoinWatchByIdThunk(getState())({ coinWatchId });
    // A pair only follows a price.
    if (!coinWatch?.position || coinWatch.base) return remove();
    const { tLegacy } = LocaleManager.singleton;
    showPrompt({
      title: tLegacy('coinview_remove_coin_title'),
      message: tLegacy('coinview_remove_coin_description'),
      buttons: [{ text: tLegacy('buttons_no') }, { text: tLegacy('buttons_yes'), style: 'fill', onPress: remove }],
    });
  };
