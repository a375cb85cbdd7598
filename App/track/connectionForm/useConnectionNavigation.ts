/*
 * Gives the connection screens React Navigation's stack navigation object, typed with the routes
 * in ConnectionRoutes.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { ConnectionRoutes } from './types.ts';

export const useConnectionNavigation = () => useNavigation<NativeStackNavigationProp<ConnectionRoutes>>();
