import { combineReducers } from 'redux';
import { reducer as auth } from '../auth/reducer.ts';
import { reducer as config } from '../config/reducer.ts';
import { reducer as health } from '../health/reducer.ts';
import { reducer as settings } from '../settings/reducer.ts';

export const rootReducer = combineReducers({ auth, config, health, settings });

export type RootState = ReturnType<typeof rootReducer>;
