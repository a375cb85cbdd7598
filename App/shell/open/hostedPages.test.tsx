/*
 * Checks that a hosted page, loaded on demand, works as a step of a form flow and reads the form
 * of that flow.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import { store } from '../../core/store/store.ts';
import { createFormStackSequence } from '../../ui/form/createFormStackSequence.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { hostedPages, provideHostedPages } from './hostedPages.ts';

const Root = createNativeStackNavigator();
/**
 * The page is given no props: the 5 it shows can only come from these starting values.
 */
const Flow = createFormStackSequence('Flow', { Deposit: hostedPages.DepositStack }, () => ({ size: '5' }));

function Page() {
  const [size] = useForm<string>('size');
  return <Text>{`Deposit ${size}`}</Text>;
}

test('a page of another room comes late into a flow, and shares its form', async () => {
  // Has to run before the render, because loading throws while no table is provided. One entry is
  // enough, as no other hosted page is shown.
  provideHostedPages({ DepositStack: async () => Page } as never);
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Root.Navigator>
          <Root.Screen name="Flow" component={Flow} />
        </Root.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  expect(await screen.findByText('Deposit 5')).toBeTruthy();
});
