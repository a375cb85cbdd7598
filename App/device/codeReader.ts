/** Whether the camera can read codes. Phones always can. */
export const useCodeReader = () => true;
