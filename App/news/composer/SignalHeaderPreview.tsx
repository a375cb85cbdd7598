/*
 * Previews the header of the signal being written: logo, name, category and author line. The props
 * carry only ids; team and author are looked up in the store with them, so the preview follows
 * both the selection and the loaded data. Where a category or an author is still lacking, a plain
 * bar holds its place.
 */
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { CategoryPill } from '../signalItem/CategoryPill.tsx';
import { selectSignalTeamByIdThunk, selectSignalTeamUserByTeamIdAndUserIdThunk } from '../signalTeams/selectors.ts';
import { LOGO_COLUMN } from './layout.ts';
import { getMemberLine } from './members.ts';
import { TeamLogo } from './TeamLogo.tsx';

interface Props {
  selectedTeamId: string;
  selectedAuthorId: string;
  selectedCategoryId: string;
  /**
   * With a single team there is nothing to switch to: the logo is then disabled and hidden from
   * screen readers as a button.
   */
  isOnMultipleTeams: boolean;
  onTeamPress: () => void;
}

/** What will stand above the signal. */
export function SignalHeaderPreview({
  selectedTeamId,
  selectedAuthorId,
  selectedCategoryId,
  isOnMultipleTeams,
  onTeamPress,
}: Props) {
  const { tLegacy } = useLocale();
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  // The selector takes the state first and returns a lookup by id. The team may be undefined,
  // hence the optional chaining below.
  const team = useAppSelector((state) => selectSignalTeamByIdThunk(state)(selectedTeamId));
  // A member is found by team and user together, so after a change of team the same author id may
  // find nobody, and the bar returns.
  const author = useAppSelector((state) =>
    selectSignalTeamUserByTeamIdAndUserIdThunk(state)(selectedTeamId, selectedAuthorId),
  );
  // The coin's name goes before the team's own; || also falls back when the coin's name is empty.
  return (
    <View style={styles.row}>
      <Touchable
        accessible={isOnMultipleTeams}
        role={isOnMultipleTeams ? 'button' : 'none'}
        aria-label={isOnMultipleTeams ? tLegacy('change_teams') : undefined}
        disabled={!isOnMultipleTeams}
        onPress={onTeamPress}
        style={styles.logo}
      >
        <TeamLogo selectedTeamId={selectedTeamId} />
      </Touchable>
      <View style={styles.column}>
        <View style={styles.line}>
          <VLText textStyle="pBold" color={foreground} numberOfLines={1} style={styles.name}>
            {team?.coin?.name || team?.name}
          </VLText>
          {selectedCategoryId ? (
            <CategoryPill categoryId={selectedCategoryId} />
          ) : (
            <View style={[styles.bar, styles.category]} />
          )}
        </View>
        {author ? (
          <VLText textStyle="xs" color={text2} numberOfLines={2}>
            {getMemberLine(author)}
          </VLText>
        ) : (
          <View style={[styles.bar, styles.author]} />
        )}
      </View>
    </View>
  );
}

/**
 * The fixed height of line keeps the name row steady when the 12-high bar gives way to the
 * category pill. name may shrink, so a long one is cut off instead of pushing the pill out.
 */
const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    row: { flexDirection: 'row' },
    logo: { width: LOGO_COLUMN },
    column: { flex: 1, gap: space[2] },
    line: { height: 22, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space[12] },
    name: { flexShrink: 1 },
    bar: { height: 12, borderRadius: radius.badge, backgroundColor: colors.rules },
    category: { width: '40%' },
    author: { width: '35%' },
  });
