import { appEvents } from '../../shell/open/events.ts';

// Said by whoever runs an authentication, heard by the prompt.

export const showFingerprintPrompt = (title = '') => appEvents.emit('showFingerprintPrompt', { title });
export const clearFingerprintPrompt = () => appEvents.emit('clearFingerprintPrompt');
export const onFingerprintError = () => appEvents.emit('fingerprintError');
export const showTooManyAttempts = () => appEvents.emit('tooManyFingerprintAttempts');
