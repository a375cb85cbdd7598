export const STATE_KEY = 'yieldSummary';
