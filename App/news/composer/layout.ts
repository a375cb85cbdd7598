/** The team's logo and the room beside it: the text below begins where the team's name does. */
export const LOGO_COLUMN = 51;
