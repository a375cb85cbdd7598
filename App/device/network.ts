import { configure, refresh } from '@react-native-community/netinfo';

// Otherwise it asks a server of its own, once a minute, whether the whole internet can be reached.
configure({ reachabilityShouldRun: () => false });

/** False only when the phone is sure of it. */
export const isOnline = async (): Promise<boolean> => (await refresh()).isConnected !== false;
