import { render, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { expect, it } from 'vitest';
import { CardGradientBackground } from './CardGradientBackground.tsx';
import { CardStackIllustration } from './CardStackIllustration.tsx';
import { ReferFriendIllustration } from './ReferFriendIllustration.tsx';
import { type IllustrationName, ThemedIllustration } from './ThemedIllustration.tsx';
import { TradeArrowsBackground } from './TradeArrowsBackground.tsx';
import { TradeZerosBackground } from './TradeZerosBackground.tsx';

const names: IllustrationName[] = ['Buy', 'Sell', 'Transfer', 'VolumePlaceHolder', 'OnboardingSplash'];
const pictures = (
  <>
    {names.map((name) => (
      <ThemedIllustration key={name} name={name} />
    ))}
    <CardGradientBackground />
    <CardStackIllustration />
    <ReferFriendIllustration />
    <TradeArrowsBackground />
    <TradeZerosBackground />
  </>
);

it.each(['night', 'light'])('each picture paints with its own colours, also beside itself (%s)', async (theme) => {
  const { container } = render(
    <Provider store={createStore(() => ({ settings: { theme } }))}>
      {pictures}
      {pictures}
    </Provider>,
  );
  await waitFor(() => expect(container.querySelectorAll('svg')).toHaveLength(20));
  const ids = [...container.querySelectorAll('[id]')].map(({ id }) => id);
  expect(ids).toHaveLength(new Set(ids).size);
  for (const svg of container.querySelectorAll('svg'))
    for (const [, id] of svg.innerHTML.matchAll(/url\(#([^)]*)\)/g)) expect(svg.querySelector(`#${id}`)).not.toBeNull();
});
