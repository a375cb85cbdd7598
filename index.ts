import { registerRootComponent } from 'expo';
import { Root } from './App/shell/Root.tsx';

registerRootComponent(Root);
