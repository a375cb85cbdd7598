export const STATE_KEY = 'recurringBuys';
