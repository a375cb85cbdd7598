/*
 * Shows the answers gathered in a form flow for a last look and lets the user confirm them with a
 * slide. The answers come from the shared form state. From here the user either goes back to
 * change the amount or slides, which waits a second and then finishes the flow on the Done page
 * with the size.
 */
import { StyleSheet, View } from 'react-native';
import { CompactButton } from '../../buttons/CompactButton.tsx';
import { useForm } from '../../form/useForm.ts';
import { ScreenHeader } from '../../headers/ScreenHeader.tsx';
import { SlideToSubmit } from '../../inputs/SlideToSubmit.tsx';
import type { Address } from '../../pages/address.ts';
import { OrderConfirmationRow } from '../../rows/OrderConfirmationRow.tsx';
import { SafeAreaScreen } from '../../screens/SafeAreaScreen.tsx';
import { edge, space } from '../../theme/space.ts';
import { useExampleFlowNavigation } from './navigation.ts';

/**
 * The part of the form state that this page reads. No field is optional, so the pages before it
 * must have filled them all: without an address, reading its first line would throw.
 */
interface Draft {
  size: string;
  firstName: string;
  lastName: string;
  address: Address;
}

export function ReviewPage() {
  // The type argument only tells the compiler what to expect; nothing here checks it at run time.
  const [{ size, firstName, lastName, address }] = useForm<Draft>();
  const { navigate, finish } = useExampleFlowNavigation();
  // Handed to the slider as its submit handler. It stays pending for 1000 ms, then opens the Done
  // page and resolves to true.
  const send = async () => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    // Done is the one page of ExampleFlowPages that takes parameters, so the size must go along.
    finish('Done', { size });
    return true;
  };
  return (
    <SafeAreaScreen>
      <ScreenHeader title="Review" showDismiss />
      <OrderConfirmationRow border label="Amount" value={size} />
      <OrderConfirmationRow border label="To" value={`${firstName} ${lastName}`} />
      <OrderConfirmationRow label="Address" value={[address.addressLine1, address.city].join(', ')} />
      <View style={styles.change}>
        <CompactButton onPress={() => navigate('Amount')}>Change the amount</CompactButton>
      </View>
      <View style={styles.slide}>
        <SlideToSubmit onSubmit={send} />
      </View>
    </SafeAreaScreen>
  );
}

/**
 * The flex of the change box takes up the free height and so pushes the slider to the bottom of
 * the screen.
 */
const styles = StyleSheet.create({
  change: { flex: 1, alignItems: 'flex-start', marginHorizontal: edge.text, marginTop: space[16] },
  slide: { margin: edge.box },
});
