import { View } from 'react-native';
import { Button, type ButtonProps } from '../../ui/buttons/Button.tsx';

/** As wide as the card, whose other content is centred. */
export const CardButton = (props: ButtonProps) => (
  <View style={{ alignSelf: 'stretch' }}>
    <Button {...props} />
  </View>
);
