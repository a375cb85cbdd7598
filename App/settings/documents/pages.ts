import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

export interface DocumentsPages {
  Documents: undefined;
  GenericDocuments: undefined;
  DocumentWebView: { url?: string } | undefined;
}

export const useDocumentsNavigation = () =>
  useNavigation<NativeStackNavigationProp<{ [Page in keyof DocumentsPages]: DocumentsPages[Page] }>>();
