import { AddStack } from './AddStack.tsx';

export const Modal_AddTransactionStack = () => <AddStack initialRouteName="Transaction Form" />;
