import { CommonActions } from '@react-navigation/native';
import { act, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { signIn } from '../../shell/development/signIn.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { getCircleCards } from '../../wallet/rails/cards.ts';
import { EmptyList } from '../empty/EmptyList.tsx';
import { usePersonalLoad } from './usePersonalLoad.ts';

function Cards() {
  const load = usePersonalLoad(() => [getCircleCards()]);
  return (
    <EmptyList {...load} skeleton={<Text>Waiting</Text>}>
      <Text>No cards</Text>
    </EmptyList>
  );
}

test('nobody reads that there is nothing before it is known, nor does whoever signs in next', async () => {
  const app = await startWithSandbox({ person: 'mara' });
  const { faults, codeFor } = app.sandbox;
  faults.push({ match: '/api/cards', kind: 'fail', times: 1 });
  await showScreen(app, 'Cards', { Cards });
  screen.getByText('Waiting');
  (await screen.findByText('Retry')).click();
  await screen.findByText('Waiting');
  await screen.findByText('No cards');

  faults.push({ match: '/api/cards', kind: 'hang' });
  await act(async () => void (await app.dispatch(signIn('nora', codeFor))));
  screen.getByText('Waiting');
  expect(screen.queryByText('No cards')).toBeNull();
});

test('who comes back to a list that failed is not told so while it is read again', async () => {
  const app = await startWithSandbox({ person: 'mara' });
  app.sandbox.faults.push({ match: '/api/cards', kind: 'fail', times: 1 }, { match: '/api/cards', kind: 'hang' });
  await showScreen(app, 'Cards', { Cards, Other: () => null });
  await screen.findByText('Retry');
  await act(async () => mainNavRef.dispatch(CommonActions.navigate('Other')));
  await act(async () => mainNavRef.goBack());
  screen.getByText('Waiting');
});
