export { keyValueStorage as rootStorage } from '../../../device/storage/keyValue';
