import { combineReducers } from 'redux';

export const rootReducer = combineReducers({});

export type RootState = ReturnType<typeof rootReducer>;
