import type { ReactElement } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { ButtonSize } from '../buttons/types.ts';
import type { GlyphName } from '../icons/glyphs.ts';
import { createEvent } from '../utils/createEvent.ts';

export interface PromptButton {
  text: string;
  /** "fill" stands out. */
  style?: 'fill' | 'outline';
  onPress?: () => void;
}

export interface PromptRequest {
  title?: string;
  /** A list gives a paragraph for each. */
  message?: string | string[] | ReactElement;
  buttons?: PromptButton[];
  options?: {
    icon?: GlyphName;
    iconColor?: string;
    iconSize?: number;
    iconStyle?: StyleProp<TextStyle>;
    /** Address of a picture. */
    image?: string;
    imageStyle?: StyleProp<ViewStyle>;
    textColor?: string;
    buttonSize?: ButtonSize;
    buttonsVertical?: boolean;
    additionalDismissableContent?: ReactElement;
  };
}

export const promptEvent = createEvent<PromptRequest>();

/** Shows a prompt above everything. For code that draws nothing; screens may say `PromptOverlay.alert`. */
export const showPrompt = (request: PromptRequest) => promptEvent.emit(request);
