import { useRoute } from '@react-navigation/native';
import { AddStack } from './AddStack.tsx';

export const Modal_AddTransactionStack = () => (
  <AddStack initialRouteName="Transaction Form" formParams={useRoute().params} />
);
