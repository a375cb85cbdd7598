import { type ReactElement, use } from 'react';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { type PageOwner, useClosesWithPerson } from '../../ui/utils/useClosesWithPerson.ts';

const never = new Promise<never>(() => {});
/** Beside it a page is out of sight, and keeps what it holds. */
const Curtain = () => use(never);

function OwnedPage({ owner, children }: { owner: PageOwner; children: ReactElement }) {
  const { isInDoubt } = useClosesWithPerson(owner);
  return (
    <ScreenLayout>
      {children}
      {isInDoubt && <Curtain />}
    </ScreenLayout>
  );
}

/** A stack's `screenLayout`, made once: each page closes with its owner. What the table does not name is everybody's. */
export const layOutPages =
  (owners: Readonly<Record<string, PageOwner>>) =>
  ({ route, children }: { route: { name: string }; children: ReactElement }) => (
    <OwnedPage owner={owners[route.name] ?? 'everybody'}>{children}</OwnedPage>
  );
