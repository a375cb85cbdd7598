import { Hono } from 'hono';

interface Place {
  street: string;
  number?: string;
  unit?: string;
  city: string;
  region: [long: string, short: string];
  country: [long: string, short: string];
  code: string;
}

/** One of each kind: whole, with an apartment, with letters that the exchange does not read, without a number ... */
const places: Place[] = [
  {
    number: '350',
    street: 'Fifth Street',
    unit: 'Apt 12',
    city: 'San Francisco',
    region: ['California', 'CA'],
    country: ['United States', 'US'],
    code: '94107',
  },
  {
    number: '12',
    street: 'Lindenallee',
    city: 'Potsdam',
    region: ['Brandenburg', 'BB'],
    country: ['Germany', 'DE'],
    code: '14467',
  },
  {
    number: '48',
    street: 'George Street',
    city: 'Sydney',
    region: ['New South Wales', 'NSW'],
    country: ['Australia', 'AU'],
    code: '2000',
  },
  {
    number: '7',
    street: 'Bahnhofstrasse',
    city: 'Zürich',
    region: ['Zürich', 'ZH'],
    country: ['Switzerland', 'CH'],
    code: '8001',
  },
  {
    street: 'Harbour Road',
    city: 'Dublin',
    region: ['County Dublin', 'County Dublin'],
    country: ['Ireland', 'IE'],
    code: 'D01',
  },
  { street: 'Nowhere Lane', city: 'Nowhere', region: ['Nowhere', 'NW'], country: ['Iceland', 'IS'], code: '101' },
];

const nameOf = ({ number, street, country: [, country] }: Place) =>
  [country === 'US' || country === 'AU' ? [number, street] : [street, number]].flat().filter(Boolean).join(' ');
const townOf = ({ city, region: [, region], country: [country] }: Place) => `${city}, ${region}, ${country}`;

const componentsOf = ({ number, street, unit, city, region, country, code }: Place) =>
  (
    [
      ['subpremise', unit],
      ['street_number', number],
      ['route', street],
      ['locality', city],
      ['administrative_area_level_1', ...region],
      ['country', ...country],
      ['postal_code', code],
    ] as [string, string | undefined, string?][]
  )
    .filter(([, long]) => long)
    .map(([type, long, short = long]) => ({ longText: long, shortText: short, types: [type, 'political'] }));

/** The service that finds addresses. Any word finds whatever contains it; nobody lives in Nowhere Lane. */
export function addressFinder() {
  const app = new Hono();
  app.post('/v1/places:autocomplete', async (call) => {
    const { input = '' } = await call.req.json<{ input?: string }>();
    const words = input
      .toLowerCase()
      .split(/[\s,]+/)
      .filter(Boolean);
    const suggestions = places.flatMap((place, index) => {
      const text = `${nameOf(place)} ${townOf(place)}`.toLowerCase();
      if (!words.every((word) => text.includes(word))) return [];
      const structuredFormat = { mainText: { text: nameOf(place) }, secondaryText: { text: townOf(place) } };
      return { placePrediction: { placeId: `place-${index}`, structuredFormat } };
    });
    return call.json(suggestions.length ? { suggestions } : {});
  });
  app.get('/v1/places/:id', (call) => {
    const place = places[Number(call.req.param('id').slice(6))];
    if (!place || place.city === 'Nowhere')
      return call.json({ error: { code: 404, message: 'This place is no longer there' } }, 404);
    return call.json({ addressComponents: componentsOf(place) });
  });
  return app;
}
