import { fetch } from '@react-native-community/netinfo';

/** False only when the phone is sure of it. */
export const isOnline = async (): Promise<boolean> => (await fetch()).isConnected !== false;
