import { useId } from 'react';

/** In the browser all pictures of a page share their ids, and a hidden one would take its colours with it. */
export const useGradientId = () => `paint${useId().replace(/\W/g, '')}`;
