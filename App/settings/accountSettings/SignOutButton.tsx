/*
 * Signs the user out by one of two ways, chosen by the connections in the store. Without a
 * connection a press starts the combined logout at once. With one or more it only dispatches the
 * warning dialog and signs nobody out by itself; the rest happens from there.
 */
import { View } from 'react-native';
import { useCombinedLogout } from '../../account/useCombinedLogout.ts';
import { showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectAllExchangeIntegrations } from '../../track/connections/selectors.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';

/** Whoever has connected exchanges on this phone is told first that their keys go, too. */
export function SignOutButton() {
  const { t } = useLocale();
  const { down } = useThemeColors();
  const dispatch = useAppDispatch();
  const signOut = useAsyncCallbackWithLock(useCombinedLogout());
  // The comparison is made inside the selector, so the result is a plain boolean: going from one
  // connection to two gives true again and calls for no new render.
  const hasConnections = useAppSelector((state) => selectAllExchangeIntegrations(state).length > 0);
  return (
    <View style={{ marginHorizontal: edge.text, marginVertical: space[24] }}>
      <Button
        size={ButtonSize.medium}
        variant={ButtonVariant.flat}
        textColor={down}
        onPress={() =>
          hasConnections ? dispatch(showGlobalDialog('signOutWithExchangeConnectionsDialog')) : void signOut()
        }
      >
        {t('account.signOut')}
      </Button>
    </View>
  );
}
