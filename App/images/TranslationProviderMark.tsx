import { Path, Svg, type SvgProps } from 'react-native-svg';

/** A letter of one writing turns into one of another. */
export function TranslationProviderMark(props: SvgProps) {
  return (
    <Svg width={39} height={13} viewBox="0 0 39 13" fill="none" {...props}>
      <Path
        d="M1 12 5.5 1 10 12M2.6 8.2h5.8"
        stroke="#339DFF"
        strokeWidth={1.7}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Path
        d="M14.5 6.5h7M19 3.8l2.7 2.7L19 9.2"
        stroke="#A8A7AF"
        strokeWidth={1.3}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Path
        d="M27 3h11M32.5 1v2M35.8 3c-.6 4-3.8 7.4-8.6 9M29.2 3c.6 4 3.8 7.4 8.6 9"
        stroke="#339DFF"
        strokeWidth={1.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
