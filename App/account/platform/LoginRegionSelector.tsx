/*
 * Shows the chosen platform as a row that opens the modal for changing it. The row and the modal
 * share no state of their own: the modal writes the region to the store, and the selector here
 * reads it back, which renders the new name and icon.
 */
import { StyleSheet } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { PlatformIcon } from './PlatformIcon.tsx';
import { TovraPlatformSelectorModal } from './TovraPlatformSelectorModal.tsx';
import { useOwnPlatform } from './useOwnPlatform.ts';
import { usePlatforms } from './usePlatforms.ts';

/** Above a form for signed-out users: the platform to which it goes, and the way to another one. */
export function LoginRegionSelector() {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const region = useAppSelector(selectTovraRegion);
  const { name } = usePlatforms()[region];
  const [visible, show, hide] = useModalState();
  // Called for its effect alone. While this row is mounted, the region of a user signed in on the
  // exchange is remembered; when the last such page closes, it is restored. Without it, someone
  // who only looked at another platform would be left on one that does not know them.
  useOwnPlatform();
  return (
    <>
      <Touchable onPress={show} style={styles.row}>
        <PlatformIcon region={region} height={20} />
        <VLText textStyle="p" color={foreground} numberOfLines={1} style={styles.name}>
          {name}
        </VLText>
        <Icon name="Next" flush="right" size={20} color={text2} />
      </Touchable>
      <TovraPlatformSelectorModal visible={visible} dismiss={hide} />
    </>
  );
}

const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    row: {
      height: 56,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space[16],
      marginHorizontal: space[16],
      // On the text of the fields below.
      paddingHorizontal: 25,
      borderWidth: 1,
      borderColor: colors.ui1,
      borderRadius: 28,
    },
    name: { flex: 1 },
  });
