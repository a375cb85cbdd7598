import { StyleSheet, View } from 'react-native';
import { Divider } from '../ui/rows/Divider.tsx';
import { edge } from '../ui/theme/space.ts';

/** Between the rows of a list, as wide as their texts. */
export const ListLine = () => (
  <View style={styles.line}>
    <Divider />
  </View>
);

const styles = StyleSheet.create({ line: { paddingHorizontal: edge.text } });
