export interface TextSegment {
  text: string;
  /** Only for a link. */
  address?: string;
}

/** Web addresses begin with "http://", "https://" or "www."; the full stop or bracket behind one is not part of it. */
export function findLinks(text: string): TextSegment[] {
  const segments: TextSegment[] = [];
  let end = 0;
  for (const match of text.matchAll(/\b(?:https?:\/\/|www\.)[^\s<>"]+/gi)) {
    const found = trimEnd(match[0]);
    if (match.index > end) segments.push({ text: text.slice(end, match.index) });
    segments.push({ text: found, address: /^www/i.test(found) ? `https://${found}` : found });
    end = match.index + found.length;
  }
  if (end < text.length || segments.length === 0) segments.push({ text: text.slice(end) });
  return segments;
}

function trimEnd(link: string) {
  let end = link.length;
  while (end > 0 && isLeftOver(link.slice(0, end))) end--;
  return link.slice(0, end);
}

/** A closing bracket belongs to the address when it was opened inside it. */
const isLeftOver = (link: string) => /[.,;:!?'"*]$/.test(link) || (link.endsWith(')') && !link.includes('('));
