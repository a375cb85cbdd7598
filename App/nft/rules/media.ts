import { environment } from '../../core/environment.ts';
import type { NftRecord } from '../types.ts';

/** The address of the picture to show, or "". Some pictures are to be had in the size in which they are drawn. */
export function getNFTThumbnail(
  { imageUrl, thumbnailUrl, useCloudflare }: Pick<NftRecord, 'imageUrl' | 'thumbnailUrl' | 'useCloudflare'>,
  { height = 600, width = 600, quality = 70 } = {},
): string {
  if (!useCloudflare) return thumbnailUrl || imageUrl || '';
  if (!imageUrl) return '';
  // Without the service, the picture comes as it is.
  if (!environment.tovraUsWebUrl) return imageUrl;
  const options = `fit=cover,width=${width},height=${height},quality=${quality}`;
  return `${environment.tovraUsWebUrl}/cdn-cgi/image/${options}/${imageUrl}`;
}

const sharpCollections = ['Rivazedar in Bloom'];
export const useCollectionRequiresHighQualityImg = (collection: string | undefined) =>
  sharpCollections.includes(collection ?? '');

/** The media lie one level above the host that they are named with. A host of figures has no levels. */
function withoutFirstLabel(host: string) {
  const labels = host.split('.');
  return labels.length > 2 && /[a-z]/i.test(host) ? labels.slice(1).join('.') : host;
}

export interface Media {
  address: string;
  /** To be shown in a frame; everything else is a video. */
  isPage: boolean;
}

function readMedia(text: string | null | undefined): Media | undefined {
  if (!text) return undefined;
  let url: URL;
  try {
    url = new URL(text);
  } catch {
    return undefined;
  }
  const { protocol, hostname, port, pathname, search, hash } = url;
  if (!/^https?:$/.test(protocol)) return undefined;
  const host = withoutFirstLabel(hostname) + (port && `:${port}`);
  const address = `${protocol}//${host}${pathname}${search}${hash}`;
  return { address, isPage: address.endsWith('html') };
}

/** What moves, if the NFT is more than a picture. What is no web address counts as absent. */
export const getMedia = ({ videoUrl, animationUrl }: Pick<NftRecord, 'videoUrl' | 'animationUrl'>) =>
  readMedia(videoUrl) ?? readMedia(animationUrl);

const escapeAttribute = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** In a browser this page has the rights of the app: the address must not get out of its quotation marks. */
export const writeFrame = (address: string) =>
  `<!doctype html><html><body style="margin:0;padding:0"><iframe src="${escapeAttribute(address)}" \
sandbox="allow-scripts allow-same-origin" style="border:0;width:100%;height:100%;position:absolute"></iframe></body></html>`;
