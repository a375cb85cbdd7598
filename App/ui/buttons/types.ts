export const ButtonVariant = {
  flat: 'flat',
  primary: 'primary',
  secondary: 'secondary',
  foreground: 'foreground',
  white: 'white',
  dark: 'dark',
  purple: 'purple',
} as const;
export type ButtonVariant = (typeof ButtonVariant)[keyof typeof ButtonVariant];

export const ButtonSize = { large: 'lg', medium: 'med', small: 'sm' } as const;
export type ButtonSize = (typeof ButtonSize)[keyof typeof ButtonSize];
