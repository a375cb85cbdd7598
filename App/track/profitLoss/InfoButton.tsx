import type { ComponentProps } from 'react';
import type { Insets, StyleProp, TextStyle } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { WarningModal } from '../../ui/modals/WarningModal.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';

interface Props extends Omit<ComponentProps<typeof WarningModal>, 'visible' | 'onRequestClose' | 'style' | 'hitSlop'> {
  /** Names the analytics event of a tap; without it none is logged. */
  analyticsKey?: string;
  size?: number;
  style?: StyleProp<TextStyle>;
  hitSlop?: Insets;
}

const around = { top: 10, right: 10, bottom: 10, left: 10 };

/** Explains a figure. */
export function InfoButton({ analyticsKey, size, style, hitSlop = around, ...modal }: Props) {
  const { text2 } = useThemeColors();
  const [visible, show, hide] = useModalState();
  const open = () => {
    if (analyticsKey) AnalyticsLegacy.logEvent(`${analyticsKey} Information Tapped`);
    show();
  };
  return (
    <>
      <Touchable aria-label={modal.title} hitSlop={hitSlop} onPress={open}>
        <Icon name="info" size={size} color={text2} style={style} />
      </Touchable>
      <WarningModal {...modal} visible={visible} onRequestClose={hide} />
    </>
  );
}
