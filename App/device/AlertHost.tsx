export interface AlertHostProps {
  /** Of the app's theme. The browser's dialog is drawn with them. */
  colors: Record<'background' | 'rules2' | 'rules3' | 'foreground' | 'text2' | 'color5' | 'down', string>;
  /** Names of the app's typefaces. */
  faces: Record<'heavy' | 'medium', string>;
}

/** A phone draws its dialogs itself. */
export const AlertHost = (_props: AlertHostProps) => null;
