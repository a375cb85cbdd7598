import { Image, type ImageProps } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectThunkGetExchangeById } from '../../markets/exchanges/selectors.ts';
import { ThemedImage } from '../../ui/images/ThemedImage.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props extends Omit<ImageProps, 'source'> {
  exchangeId: string;
}

const size = { width: 22, height: 22 };

export function ExchangeLogo({ exchangeId, style, ...rest }: Props) {
  const { theme } = useThemeColors();
  const exchange = useAppSelector(selectThunkGetExchangeById)(exchangeId);
  const lightUrl = exchange?.logoLight?.cdnUrl;
  const uri = (theme === 'night' && exchange?.logoDark?.cdnUrl) || lightUrl;
  if (uri) return <Image aria-hidden resizeMode="contain" {...rest} source={{ uri }} style={[size, style]} />;
  const initial = exchange?.name?.charAt(0).toUpperCase() ?? '';
  return <ThemedImage aria-hidden {...rest} name={`PlaceholderExchangeLogo${initial}`} style={[size, style]} />;
}
