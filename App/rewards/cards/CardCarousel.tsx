import type { ReactNode } from 'react';
import { View } from 'react-native';
import { space } from '../../ui/theme/space.ts';
import { Carousel } from '../banners/Carousel.tsx';

/** Large cards that come round by themselves. What is false or empty is left out. */
export const CardCarousel = ({ children }: { children: ReactNode }) => (
  <View style={{ paddingVertical: space[16] }}>
    <Carousel autoplay>{children}</Carousel>
  </View>
);
