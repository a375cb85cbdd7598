/*
 * Lays out the review page that the bid and purchase flows share: a header, a scrolling part with
 * the picture and the caller's terms, and a slide below it. The order itself is not known here, as
 * `onSubmit` and the other slide props pass straight through to `SlideToSubmit`.
 */
import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ScreenHeader } from '../ui/headers/ScreenHeader.tsx';
import { SlideToSubmit } from '../ui/inputs/SlideToSubmit.tsx';
import { SafeAreaScreen } from '../ui/screens/SafeAreaScreen.tsx';
import { edge, space } from '../ui/theme/space.ts';
import { NftPicture } from './NftPicture.tsx';
import type { NftRecord } from './types.ts';

/**
 * Inherits the props of the slide, so whatever is not named here ends up in `slide` and reaches it
 * unchanged.
 */
interface Props extends ComponentProps<typeof SlideToSubmit> {
  title: string;
  showBackArrow?: boolean;
  nft: NftRecord | undefined;
  pictureSize?: number;
  /** The terms. */
  children: ReactNode;
}

/** An order at a glance, with the slide that gives it. */
export function OrderReview({ title, showBackArrow, nft, pictureSize, children, ...slide }: Props) {
  // `disabled` stays within `slide`, because it is needed twice: to block the control and to dim
  // the view around it.
  return (
    <SafeAreaScreen>
      <ScreenHeader title={title} showBackArrow={showBackArrow} showDismiss />
      <ScrollView style={styles.fill}>
        <NftPicture nft={nft} size={pictureSize} />
        {children}
      </ScrollView>
      <View style={[styles.slide, slide.disabled && styles.off]}>
        <SlideToSubmit {...slide} />
      </View>
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  slide: { marginHorizontal: edge.box, marginVertical: space[16] },
  off: { opacity: 0.4 },
});
