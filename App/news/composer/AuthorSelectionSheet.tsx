import { useAppSelector } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectSignalTeamUsersByIdThunk } from '../signalTeams/selectors.ts';
import { getAuthors, getMemberName } from './members.ts';
import { PickerSheet } from './PickerSheet.tsx';

interface Props {
  isVisible: boolean;
  selectedTeamId: string;
  selectedAuthorId: string;
  isWriter: boolean;
  isGhostWriter: boolean;
  signedInUserId?: string;
  onSelectAuthor: (userId: string) => void;
  closeModal: () => void;
}

export function AuthorSelectionSheet({
  selectedTeamId,
  selectedAuthorId,
  isWriter,
  isGhostWriter,
  signedInUserId,
  onSelectAuthor,
  ...sheet
}: Props) {
  const { foreground, text3 } = useThemeColors();
  const { tLegacy } = useLocale();
  const members = useAppSelector((state) => selectSignalTeamUsersByIdThunk(state)(selectedTeamId));
  return (
    <PickerSheet
      {...sheet}
      label={tLegacy('select_author')}
      items={getAuthors(members, { isWriter, isGhostWriter, userId: signedInUserId })}
      getKey={({ user }) => user?.id ?? ''}
      selectedKey={selectedAuthorId}
      onSelect={onSelectAuthor}
      renderItem={(member) => (
        <>
          <VLText textStyle="pBold" color={foreground} numberOfLines={1}>
            {getMemberName(member)}
          </VLText>
          <VLText textStyle="small" color={text3} numberOfLines={1}>
            {member.title}
          </VLText>
        </>
      )}
    />
  );
}
