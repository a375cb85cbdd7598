import type { ComponentProps } from 'react';
import { selectAuthenticatedUser } from '../../core/auth/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { GenericRow } from '../../ui/rows/GenericRow.tsx';
import { RowIcon } from '../../ui/rows/RowIcon.tsx';
import { RowTexts } from '../../ui/rows/RowTexts.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

/** The user's address, and whether it is still to be given or confirmed. */
export function EmailRow(row: ComponentProps<typeof GenericRow>) {
  const { t } = useLocale();
  const { color8, text2 } = useThemeColors();
  const user = useAppSelector(selectAuthenticatedUser);
  const exchangeUser = useAppSelector(selectTovraUser);
  const email = exchangeUser?.email || user?.email;
  const isMissing = !email && !!(exchangeUser || user);
  const size = isSmall() ? 20 : 24;
  const task = isMissing ? t('addYourEmail') : user?.emailConfirmed === false && t('verifyNow');
  return (
    <GenericRow
      iconDescriptor={<RowIcon name="Email" size={size} />}
      iconAction={<Icon flush="right" name="Next" size={size} color={text2} />}
      {...row}
    >
      <RowTexts text={t('profile.email')} />
      <VLText textStyle="small" color={text2} numberOfLines={2} style={{ marginTop: 2 }}>
        {task && <VLText color={color8}>{task}</VLText>}
        {task && email && ' · '}
        {email}
      </VLText>
    </GenericRow>
  );
}
