import type { ReactElement } from 'react';
import { type PageOwner, useClosesWithPerson } from '../../ui/utils/useClosesWithPerson.ts';
import { ScreenLayout } from '../open/ScreenLayout.tsx';

function OwnedPage({ owner, children }: { owner: PageOwner; children: ReactElement }) {
  useClosesWithPerson(owner);
  return <ScreenLayout>{children}</ScreenLayout>;
}

/** A stack's `screenLayout`, made once: each page closes with its owner. What the table does not name is everybody's. */
export const layOutPages =
  (owners: Readonly<Record<string, PageOwner>>) =>
  ({ route, children }: { route: { name: string }; children: ReactElement }) => (
    <OwnedPage owner={owners[route.name] ?? 'everybody'}>{children}</OwnedPage>
  );
