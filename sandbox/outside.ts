import { Hono } from 'hono';
import type { Sandbox } from './context.ts';

/** The vendor of coin profiles. It knows the first sixty coins. */
export function research({ market }: Sandbox) {
  const app = new Hono();
  app.get('/api/v1/assets/:symbol/profile', (call) => {
    const coin = [...market.coins.values()].find(({ symbol }) => symbol.toLowerCase() === call.req.param('symbol'));
    const rank = market.rank.get(coin?.id ?? '') ?? Number.POSITIVE_INFINITY;
    if (!coin || rank > 60) return call.json({ status: { error_code: 404, error_message: 'Asset not found' } }, 404);
    const site = `https://example.com/${coin.id}`;
    return call.json({
      data: {
        slug: coin.id,
        tagline: `A network for ${coin.symbol}`,
        overview: `${coin.name} is an open network that anyone can use and take part in. Its coin, ${coin.symbol}, pays for what happens on it and rewards those who keep it running. The network has been live for several years; its rules are changed in public, by proposals that its community discusses and votes on before they take effect.`,
        organizations: [{ jurisdiction: rank % 2 ? 'Switzerland' : 'Singapore' }],
        consensus_algorithm: rank === 1 ? 'Proof-of-Work' : 'Proof-of-Stake',
        token_details: {
          type: 'Native',
          usage: 'Payments',
          sales_rounds:
            rank === 1
              ? []
              : [
                  {
                    amountCollected: 18_400_000,
                    pricePerUnit: 0.31,
                    unit: 'USD',
                    startDate: '2017-07-20',
                    endDate: '2017-08-02',
                  },
                ],
        },
        relevant_resources: [
          { name: 'Website', url: site },
          { name: 'Whitepaper', url: `${site}/paper` },
          { name: 'GitHub', url: `${site}/code` },
          { name: 'Forum', url: `${site}/forum` },
        ],
      },
    });
  });
  return app;
}

/** A translator that speaks no language, but whose answers are easy to tell from what it was given. */
export function translator() {
  const app = new Hono();
  app.post('/language/translate/v2', async (call) => {
    const { q = [], target = 'en' } = await call.req.json<{ q?: string | string[]; target?: string }>();
    const translations = [q]
      .flat()
      .map((text) => ({ translatedText: `[${target}] ${text}`, detectedSourceLanguage: 'en' }));
    return call.json({ data: { translations } });
  });
  return app;
}
