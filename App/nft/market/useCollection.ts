import { useEffect } from 'react';
import { unasked, unaskedUnless } from '../../core/requests/exchange.ts';
import { selectExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { getCollection, getExampleNFT } from '../actions.ts';
import { useSelectCollectionByName, useSelectExampleNFT } from '../hooks.ts';
import { getNFTThumbnail } from '../rules/media.ts';
import type { NftCollectionRecord, NftRecord } from '../types.ts';

export interface KnownCollection {
  record?: NftCollectionRecord;
  /** One of its pieces, which lends it its creator and its pictures. */
  example?: NftRecord;
}

export const useKnownCollection = (name: string | null | undefined): KnownCollection => ({
  record: useSelectCollectionByName(name),
  example: useSelectExampleNFT(name),
});

/**
 * A collection for a card, asked for when the card comes into view, and by whoever signs in: all begins anew then. One
 * that is gone raises no banner, except on the page that was opened for it.
 */
export function useCollection(name: string, { isOpened = false } = {}): KnownCollection {
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectExchangeSession);
  // Another user is a reason to load.
  useEffect(() => {
    if (!name) return;
    const request = getCollection(name);
    void dispatch(unaskedUnless(isOpened, request));
    void dispatch(unasked(getExampleNFT({ collection: name })));
  }, [dispatch, name, session, isOpened]);
  return useKnownCollection(name);
}

type Picture = 'cardImageUrl' | 'bannerImageUrl' | 'avatarImageUrl';

/** Undefined while there is neither its own nor an example's. */
export const getCollectionPicture = ({ record, example }: KnownCollection, kind: Picture): string | undefined =>
  record?.collectionDict?.[kind] || (example && getNFTThumbnail(example)) || undefined;

export const getLinks = ({ record }: KnownCollection) => {
  const { homepageUrl, twitterUrl, discordUrl } = record?.collectionDict ?? {};
  return { homepageUrl: homepageUrl ?? '', twitterUrl: twitterUrl ?? '', discordUrl: discordUrl ?? '' };
};
