import { useOpenHelpArticle } from './useOpenHelpArticle.ts';

/** Gives what opens the article that says how a balance falls below zero. */
export const useOpenHelpNegativeBalance = () => useOpenHelpArticle('1260802141450#h_01EY6PFC247FKYRBZFAZDCMH53');
