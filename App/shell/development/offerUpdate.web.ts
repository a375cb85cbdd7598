export { offerUpdate } from '../../device/updates.web.ts';
