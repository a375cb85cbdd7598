import { withCamera } from './camera.ts';
import { expect, press, signIn, test } from './test.ts';

test.use({ launchOptions: withCamera() });

test('a card is applied for with photos, issued, read and locked', async ({ page, sandbox }) => {
  sandbox.setAccount('juno@example.com', {
    user: { kycLevel: 2 },
    data: { '/api/kyc/stripe_verification_status': 'failure' },
  });
  const fill = (label: string, text: string) =>
    page.getByRole('textbox', { name: label, exact: true }).filter({ visible: true }).fill(text);
  const photograph = async (then: string) => {
    await press(page, 'Take photo');
    await press(page, then);
  };

  await signIn(page, 'juno');
  await page.goto('/?link=vellarin://cards/terms');
  await page.getByRole('checkbox').filter({ visible: true }).click();
  await press(page, 'Next');
  await press(page, "Let's Go");
  await fill('9 digits', '123456789');
  await press(page, 'Next');
  await fill('Legal first name', 'Juno');
  await fill('Legal last name', 'Moneta');
  await press(page, 'Date of birth');
  await fill('Date', '1990-03-05');
  await press(page, 'Done');
  await press(page, 'Next');
  await fill('Phone number', '6175550100');
  await press(page, 'Next');
  await fill('Search address', 'fifth street');
  await press(page, /350 Fifth Street/);
  await press(page, 'Bank statement');
  await photograph('Next');
  await press(page, "Driver's license");
  await photograph('Next');
  await photograph('Next');
  await press(page, 'Next');
  await photograph('Submit');
  await expect(page.getByText('We’re verifying now')).toBeVisible();
  await press(page, 'Done');
  const [application] = sandbox.carriedOut('POST /us/api/swipe/signup');
  expect(application?.fields).toMatchObject({ birthdate: '1990-03-05', phone: '+16175550100', nin: '123-45-6789' });

  sandbox.forward(60_000);
  await page.goto('/');
  await press(page, 'Wallet');
  // The row comes with the card.
  await press(page, /Card info and recent transactions/);
  await expect(page.getByText('**** **** **** 7899')).toBeVisible();
  await press(page, 'Settings');
  await page.getByRole('switch', { name: 'Lock card' }).click();
  await page.getByRole('switch', { name: 'Show card details' }).click();
  await expect(page.getByText('4000 0012 3456 7899')).toBeVisible();
  await expect(page.getByText('Card locked')).toBeVisible();
  await expect(page.getByText('**** **** **** 7899')).toBeVisible();
});
