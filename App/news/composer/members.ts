import type { TeamMember } from '../signalTeams/types.ts';

export const getMemberName = ({ user }: TeamMember) => user?.displayName || user?.username || '';

/** "Ann, CEO", as it stands above a signal. */
export const getMemberLine = (member: TeamMember) => [getMemberName(member), member.title].filter(Boolean).join(', ');

/** Under whose names somebody may write: ghostwriters under all, writers under their own. */
export function getAuthors(
  members: TeamMember[],
  { isWriter, isGhostWriter, userId }: { isWriter: boolean; isGhostWriter: boolean; userId?: string },
) {
  const isAllowed = ({ user }: TeamMember) => isGhostWriter || (isWriter && user?.id === userId);
  return members
    .filter((member) => member.author && member.enabled && isAllowed(member))
    .sort((a, b) => getMemberName(a).localeCompare(getMemberName(b)));
}
