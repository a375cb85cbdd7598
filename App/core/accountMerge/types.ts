/*
 * Names the merge slice and builds its requests' action types from that name.
 */
import { requestTypes } from '../requests/types.ts';

export const STATE_KEY = 'tovraAccountMerge';

export const types = requestTypes(
  STATE_KEY,
  'CONVERT_TO_TOVRA_TENANT',
  'GET_IDENTIFY_MERGE_STATUS',
  'IDENTIFY_MERGE_USER',
  'MERGE_VL_USER_WITH_TOVRA_TENANT',
);
