export interface AlertHostProps {
  /** Of the app's theme: the browser's dialog is drawn with them. */
  colors: Record<'background' | 'rules2' | 'rules3' | 'foreground' | 'text2' | 'color5' | 'down', string>;
}

/** A phone draws its dialogs itself. */
export const AlertHost = (_props: AlertHostProps) => null;
