import { act, render } from '@testing-library/react';
import { Suspense, use } from 'react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { expect, test, vi } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import { useReadAhead } from './useReadAhead.ts';

const read = vi.fn(() => async () => 1);
const arrival = Promise.resolve();
function LatePage() {
  useReadAhead(read);
  use(arrival);
  return null;
}

test('a page that is drawn more than once before it is shown reads once', async () => {
  const app = startApp(async () => answer({}));
  await act(async () =>
    render(
      <Provider store={app as unknown as Store}>
        <Suspense>
          <LatePage />
        </Suspense>
      </Provider>,
    ),
  );
  expect(read).toHaveBeenCalledTimes(1);
});
