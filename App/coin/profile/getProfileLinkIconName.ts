import type { GlyphName } from '../../ui/icons/glyphs.ts';

interface Rule {
  icon: GlyphName;
  name?: string;
  url?: string;
}

/** The first that holds counts. */
const rules: readonly Rule[] = [
  { icon: 'medium', name: 'medium', url: 'medium.com' },
  { icon: 'youtube', name: 'youtube', url: 'youtube.com' },
  { icon: 'github', name: 'github', url: 'github.com' },
  { icon: 'twitter', name: 'twitter', url: 'twitter.com' },
  { icon: 'website', name: 'website' },
  { icon: 'whitepaper', name: 'paper' },
  { icon: 'reddit', name: 'reddit', url: 'reddit' },
  { icon: 'telegram', name: 'telegram', url: 'telegram' },
  { icon: 'Facebook', name: 'facebook', url: 'facebook.com' },
  { icon: 'Gitlab', name: 'gitlab', url: 'gitlab.com' },
  { icon: 'chat', name: 'chat' },
  { icon: 'Riotim', url: 'riot.im' },
  { icon: 'Slack', name: 'slack', url: 'slack.com' },
  { icon: 'wiki', name: 'wiki' },
];

export function getProfileLinkIconName(name?: string | null, url?: string | null): GlyphName {
  const holds = (text?: string | null, part?: string) => part !== undefined && text?.toLowerCase().includes(part);
  return rules.find((rule) => holds(name, rule.name) || holds(url, rule.url))?.icon ?? 'link';
}
