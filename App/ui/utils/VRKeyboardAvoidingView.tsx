import type { ComponentProps } from 'react';
import { KeyboardAvoidingView, Platform } from 'react-native';

export function VRKeyboardAvoidingView(props: ComponentProps<typeof KeyboardAvoidingView>) {
  return (
    <KeyboardAvoidingView
      enabled
      behavior={Platform.OS === 'ios' ? 'padding' : undefined}
      style={{ flex: 1 }}
      {...props}
    />
  );
}
