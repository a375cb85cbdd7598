import { Path, Rect, Svg, type SvgProps } from 'react-native-svg';

/** A landscape on an easel, of square dots. */
export function NftWalletIcon(props: SvgProps) {
  return (
    <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" {...props}>
      <Rect width={24} height={24} rx={2} fill="#5217CF" />
      <Path
        d="M5 6h14v11.2H5ZM6.4 7.4v8.4h11.2V7.4ZM7.8 8.8h1.4v1.4H7.8ZM7.8 15.8v-1.4h1.4V13h1.4v-1.4H12v-1.4h2.8v1.4h1.4V13h1.4v2.8ZM7.8 17.2h1.4v1.4H7.8V20H6.4v-1.4h1.4ZM14.8 17.2h1.4v1.4h1.4V20h-1.4v-1.4h-1.4Z"
        fill="white"
        fillRule="evenodd"
      />
    </Svg>
  );
}
