import { normalizeIsoDate } from '../../core/dates.ts';
import type { NftAuction, NftRecord } from '../types.ts';

const minute = 60_000;
const day = 24 * 60 * minute;

/** NaN for an absent time. Those without a zone are UTC. */
export const readTime = (time: string | null | undefined) => Date.parse(normalizeIsoDate(time) ?? '');

const getTimeLeft = (auction: NftAuction | null | undefined, now: number) =>
  Math.max(0, readTime(auction?.endTime) - now) || 0;

/** [days, hours, minutes] until an auction ends. */
export function getTimeRemaining(auction: NftAuction | null | undefined, now = Date.now()): [number, number, number] {
  const left = getTimeLeft(auction, now);
  return [Math.floor(left / day), Math.floor(left / (60 * minute)) % 24, Math.floor(left / minute) % 60];
}

export const padLeadingZero = (n: number) => (n < 10 ? `0${n}` : n);

/** "2d 03h 07m" */
export function getCountdown(auction: NftAuction | null | undefined, now?: number) {
  const [days, hours, minutes] = getTimeRemaining(auction, now);
  return `${days}d ${padLeadingZero(hours)}h ${padLeadingZero(minutes)}m`;
}

/** For cards: "2d", "3h", "59m". */
export function getShortCountdown(auction: NftAuction | null | undefined, now?: number) {
  const [days, hours, minutes] = getTimeRemaining(auction, now);
  return days ? `${days}d` : hours ? `${hours}h` : `${minutes}m`;
}

/** An auction without an end is only somebody's bid. */
export const isAuctionRunning = (nft: Pick<NftRecord, 'auction'> | undefined, now = Date.now()) =>
  getTimeLeft(nft?.auction, now) > 0;

/** Until when the best bid cannot be cancelled: [hours, minutes], or nothing when it can. */
export function getBidLock(auction: NftAuction | null | undefined, now = Date.now()): [number, number] | undefined {
  const until = new Date(readTime(auction?.bidTime));
  // A calendar day: where the clocks change, it may have 23 hours.
  until.setDate(until.getDate() + 1);
  const left = until.getTime() - now;
  return left > 0 ? [Math.floor(left / (60 * minute)), Math.floor(left / minute) % 60] : undefined;
}
