import { AddStack } from './AddStack.tsx';

/** Takes no parameters: a link opens it, and whatever a link brings would end up in the form. */
export const Modal_AddCoinStack = () => <AddStack initialRouteName="CoinSearchModal" />;
