import { Platform } from 'react-native';
import { fileStorage } from '../../../device/storage/files.ts';
import { keyValueStorage } from '../../../device/storage/keyValue';
import { createRootFileStorage } from './rootFileStorage.ts';

export const rootFileStorage = createRootFileStorage(fileStorage, keyValueStorage);

export const rootStorage = Platform.OS === 'android' ? rootFileStorage : keyValueStorage;
