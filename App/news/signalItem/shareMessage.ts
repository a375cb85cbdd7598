import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { shortenText } from '../shortenText.ts';
import type { Signal } from '../signals/types.ts';

const LONGEST_MESSAGE = 280;
/** Both quotes, and the three full stops of a text that was cut. */
const MARKS = 5;

/** Short enough to be posted as it is: a long text is cut, the link behind it never. */
export function getShareMessage({ id, text, attributedAuthor }: Signal, dotComUrl: string) {
  const team = attributedAuthor?.signalTeam;
  const coin = team?.coin;
  const tag = getCoinDisplaySymbol(coin);
  const tags = `\n\nvia @tovra_app\n\n#${tag} $${tag}\n`;
  const link = `${dotComUrl}/${coin?.symbol ? `coin/${coin.symbol}` : `team/${team?.slug}`}/signal/${id}`;
  const budget = LONGEST_MESSAGE - link.length - tags.length - MARKS;
  const message = `"${shortenText(text, budget)}"${tags}${link}`;
  return { message, subject: `${coin?.name || team?.name || ''} on Tovra Signal: ${message}` };
}
