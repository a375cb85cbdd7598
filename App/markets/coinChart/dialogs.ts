// Keys of the dismissed-dialog record.
export const CHART_MODAL_DIALOG_KEY = 'Coin Chart Modal';
export const CHART_TOGGLE_DIALOG_KEY = 'chart_toggle_dialog';
/** Holds how many visits the hint was dismissed on. */
export const SCROLL_PINCH_DIALOG_KEY = 'scroll-pinch-tool-tip';
