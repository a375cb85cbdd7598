import { StyleSheet } from 'react-native';
import { space } from '../../ui/theme/space.ts';

/** Of the list of keys: how they share its width. */
export const columns = StyleSheet.create({
  date: { flex: 0.9, paddingRight: space[8] },
  key: { flex: 1.4, paddingRight: space[8] },
  secret: { flex: 0.7, paddingRight: space[8] },
  readOnly: { flex: 0.5 },
  delete: { flex: 0.7, alignItems: 'flex-end' },
});
