// @vitest-environment node
import { expect, test } from 'vitest';
import { start } from '../app.ts';
import { signIn } from '../testing.ts';

// The link is fetched without signing in, since its key alone opens the document. Moving 61
// seconds ahead passes the minute, and the same link then answers 410.
test('the address of a document leads to it for a minute', async () => {
  const sandbox = await start();
  const mara = await signIn(sandbox, 'mara');
  const [{ category }] = (await mara('GET /api/users/user_document_categories')).result;
  const [{ id, name }] = (await mara('GET /api/users/user_documents')).result[category];
  const { result } = await mara(`POST /api/users/user_documents/${id}`);
  expect(await (await fetch(result)).text()).toContain(name);
  sandbox.forward(61_000);
  expect((await fetch(result)).status).toBe(410);
  await sandbox.close();
});

// The first three rows test both sides of the limit. The last repeats the call with the token of
// the account just closed, so it sets no balance and expects 401.
test('an account is closed once neither side owes the other, and its tokens end with it', async () => {
  const sandbox = await start();
  const kai = await signIn(sandbox, 'kai');
  for (const [USD, status] of [
    [5.01, 400],
    [-150, 400],
    [4.99, 200],
    [4.99, 401],
  ] as const) {
    if (status !== 401) sandbox.setAccount('kai@example.com', { balances: { USD, BTC: 0, ETH: 0, SOL: 0 } });
    expect((await kai('DELETE /api/users/')).status).toBe(status);
  }
  await sandbox.close();
});
