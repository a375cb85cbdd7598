import { Image, type ImageProps } from 'react-native';
import { selectTheme } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { type PictureName, pictures } from './pictures.ts';

/** In points. The files are larger than that, so their own height must not count when only a width is given. */
const sized = (width: number, height: number) => ({ width, height: 'auto', aspectRatio: width / height }) as const;
const square = sized(34, 34);
const sizes: Record<string, typeof square | undefined> = {
  MessariLogo: sized(100, 24),
  PortfolioSummaryBackgroundImage: sized(343, 144),
};

interface ThemedImageProps extends Omit<ImageProps, 'source'> {
  /** Placeholder names are put together from a first letter: one without a picture leaves its box empty. */
  name: PictureName | (string & {});
}

export function ThemedImage({ name, style, ...props }: ThemedImageProps) {
  const theme = useAppSelector(selectTheme) === 'light' ? 'light' : 'night';
  const source = Object.hasOwn(pictures, name) ? pictures[name as PictureName][theme] : undefined;
  return <Image {...props} source={source} style={[sizes[name] ?? square, style]} />;
}
