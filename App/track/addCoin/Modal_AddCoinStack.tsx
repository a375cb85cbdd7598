import { AddStack } from './AddStack.tsx';

export const Modal_AddCoinStack = () => <AddStack initialRouteName="CoinSearchModal" />;
