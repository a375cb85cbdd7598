import { type ReactNode, useEffect, useRef } from 'react';
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native';
import { followPulls, placeContent, SPINNER_HEIGHT } from './pull.web.ts';

/** Works with a finger and a mouse. The scroll view draws itself inside its refresh control, and hands it its style. */
export function RefreshControl({
  children,
  style,
  refreshing,
  onRefresh,
  enabled = true,
  tintColor,
  colors,
  progressViewOffset = 0,
}: RefreshControlProps & { children?: ReactNode }) {
  const frame = useRef<HTMLElement>(null);
  const latest = useRef({ refreshing, onRefresh, enabled });
  useEffect(() => {
    latest.current = { refreshing, onRefresh, enabled };
  });

  useEffect(() => placeContent(frame.current, refreshing ? SPINNER_HEIGHT : 0, false), [refreshing]);
  useEffect(() => {
    if (!frame.current) return;
    return followPulls(frame.current, {
      canStart: () => latest.current.enabled && !latest.current.refreshing,
      onPulled: () => latest.current.onRefresh?.(),
      restingHeight: () => (latest.current.refreshing ? SPINNER_HEIGHT : 0),
    });
  }, []);

  return (
    <View ref={frame as never} style={[style, styles.frame]}>
      <View style={[styles.spinner, { top: progressViewOffset }]} aria-hidden={!refreshing}>
        {/* At rest it stands still, but stays drawn: a pull shows it. */}
        <ActivityIndicator color={tintColor ?? colors?.[0]} animating={refreshing} hidesWhenStopped={false} />
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  spinner: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: SPINNER_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    opacity: 0,
    pointerEvents: 'none',
    transform: [{ translateY: -SPINNER_HEIGHT }],
  },
});
