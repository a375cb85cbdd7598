declare module '*.png' {
  const asset: import('react-native').ImageSourcePropType;
  export default asset;
}
