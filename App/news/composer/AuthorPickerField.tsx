import { useAppSelector } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { selectSignalTeamUserByTeamIdAndUserIdThunk } from '../signalTeams/selectors.ts';
import { getMemberLine } from './members.ts';
import { PickerField } from './PickerField.tsx';

interface Props {
  selectedTeamId: string;
  selectedAuthorId: string;
  highlightMissingFields: boolean;
  isWriter: boolean;
  isGhostWriter: boolean;
  onPress: () => void;
}

export function AuthorPickerField({ selectedTeamId, selectedAuthorId, isWriter, isGhostWriter, ...field }: Props) {
  const { tLegacy } = useLocale();
  const author = useAppSelector((state) =>
    selectSignalTeamUserByTeamIdAndUserIdThunk(state)(selectedTeamId, selectedAuthorId),
  );
  return (
    <PickerField
      {...field}
      text={author ? getMemberLine(author) : undefined}
      placeholder={tLegacy('select_author')}
      disabled={!isWriter && !isGhostWriter}
    />
  );
}
