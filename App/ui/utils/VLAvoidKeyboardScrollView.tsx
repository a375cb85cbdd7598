import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { VRKeyboardAvoidingView } from './VRKeyboardAvoidingView.tsx';

interface Props extends ComponentProps<typeof ScrollView> {
  /** Stays above the keyboard: a page's button. */
  accessoryComponent?: ReactNode;
  innerRef?: ComponentProps<typeof ScrollView>['ref'];
}

export function VLAvoidKeyboardScrollView({ accessoryComponent, innerRef, style, children, ...rest }: Props) {
  return (
    <VRKeyboardAvoidingView>
      <ScrollView
        ref={innerRef}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
        {...rest}
        style={[styles.all, style]}
      >
        {children}
      </ScrollView>
      {accessoryComponent}
    </VRKeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ all: { flex: 1 }, content: { flexGrow: 1 } });
