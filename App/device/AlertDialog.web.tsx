import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import type { AlertHostProps } from './AlertHost.tsx';
import { type AlertButton, closeAlert, dismissAlert, type ShownAlert } from './alert.web.ts';

/** Stands in for the phone's dialog. */
export function AlertDialog({ alert, colors, faces }: AlertHostProps & { alert: ShownAlert }) {
  const { title, message, buttons } = alert;
  const isRow = buttons.length === 2 && buttons.every(({ text }) => text.length < 16);
  const colorOf = ({ style }: AlertButton) => (style === 'destructive' ? colors.down : colors.color5);
  const line = { borderColor: colors.rules3 };
  return (
    <Modal transparent animationType="fade" onRequestClose={() => dismissAlert(alert)}>
      <Pressable style={styles.backdrop} onPress={() => dismissAlert(alert)} accessible={false} focusable={false}>
        <Pressable
          role="alertdialog"
          aria-label={title}
          focusable={false}
          style={[styles.card, { backgroundColor: colors.rules2 }, line]}
        >
          <View style={styles.texts}>
            <Text style={[styles.title, { color: colors.foreground, fontFamily: faces.heavy }]}>{title}</Text>
            {message ? (
              <Text style={[styles.message, { color: colors.text2, fontFamily: faces.medium }]}>{message}</Text>
            ) : null}
          </View>
          <View style={isRow && styles.row}>
            {buttons.map((button, index) => (
              <Pressable
                key={button.text}
                role="button"
                onPress={() => closeAlert(alert, button)}
                style={({ pressed }) => [
                  styles.button,
                  line,
                  isRow && styles.half,
                  isRow && index > 0 && styles.second,
                  pressed && { backgroundColor: colors.rules3 },
                ]}
              >
                <Text
                  style={[
                    styles.label,
                    { color: colorOf(button), fontFamily: button.style === 'cancel' ? faces.heavy : faces.medium },
                  ]}
                >
                  {button.text}
                </Text>
              </Pressable>
            ))}
          </View>
        </Pressable>
      </Pressable>
    </Modal>
  );
}

const hairline = StyleSheet.hairlineWidth;
const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, backgroundColor: '#0008' },
  card: { width: '100%', maxWidth: 300, borderRadius: 16, borderWidth: hairline, overflow: 'hidden', cursor: 'auto' },
  texts: { padding: 20, gap: 6 },
  title: { fontSize: 17, lineHeight: 22, textAlign: 'center' },
  message: { fontSize: 14, lineHeight: 20, textAlign: 'center' },
  row: { flexDirection: 'row' },
  button: { minHeight: 48, paddingHorizontal: 12, justifyContent: 'center', borderTopWidth: hairline },
  half: { flex: 1 },
  second: { borderLeftWidth: hairline },
  label: { fontSize: 16, lineHeight: 22, textAlign: 'center' },
});
