import { withCamera } from './camera.ts';
import { expect, press, signIn, test } from './test.ts';

test.use({ launchOptions: withCamera() });

test('a ticket is written with a photo, answered and closed', async ({ page, sandbox }) => {
  const support = async (row: string) => {
    await page.goto('/?link=vellarin://settings');
    await press(page, 'Support');
    await press(page, row);
  };
  await signIn(page, 'juno');
  await support('Contact support');
  await press(page, 'Banking/deposit');
  await page.getByPlaceholder('Title').fill('My dollars are missing');
  await press(page, 'Next');
  await press(page, 'Deposited fiat');
  await press(page, /USD|US Dollar/);
  await press(page, 'Next');
  await press(page, /Select documents/);
  await press(page, 'Take photo');
  await press(page, 'Submit');
  await expect(page.getByText('Ticket submitted')).toBeVisible();
  const [sent] = sandbox.carriedOut('POST /us/api/support/tickets');
  expect(sent?.fields).toMatchObject({ category: 'fiat deposit', fiatCoin: 'USD' });

  sandbox.decide('juno@example.com', 'Answer', 'My dollars are missing');
  await support('Support conversations');
  await press(page, /My dollars are missing/);
  await expect(page.getByText(/Thank you for writing/)).toBeVisible();
  await page.getByPlaceholder('Message').fill('Yes, I have.');
  await press(page, 'Send');
  // Until it is sent, it stands in the field as well.
  await expect(page.getByPlaceholder('Message')).toHaveValue('');
  await expect(page.getByText('Yes, I have.', { exact: true })).toBeVisible();
  await press(page, 'Close ticket');
  await expect(page.getByPlaceholder('Message')).toBeHidden();
});
