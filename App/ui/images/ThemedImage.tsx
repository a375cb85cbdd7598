import { Image, type ImageProps } from 'react-native';
import { selectTheme } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { type PictureName, pictures } from './pictures.ts';

/** In points. The others are square and drawn at the size that the caller gives. */
const sizes: Record<string, { width: number; aspectRatio: number } | undefined> = {
  MessariLogo: { width: 100, aspectRatio: 100 / 24 },
  PortfolioSummaryBackgroundImage: { width: 343, aspectRatio: 343 / 144 },
};
const square = { width: 34, aspectRatio: 1 };

interface ThemedImageProps extends Omit<ImageProps, 'source'> {
  /** Placeholder names are put together from a first letter: one without a picture leaves its box empty. */
  name: PictureName | (string & {});
}

export function ThemedImage({ name, style, ...props }: ThemedImageProps) {
  const theme = useAppSelector(selectTheme) === 'light' ? 'light' : 'night';
  const source = Object.hasOwn(pictures, name) ? pictures[name as PictureName][theme] : undefined;
  return <Image {...props} source={source} style={[sizes[name] ?? square, style]} />;
}
