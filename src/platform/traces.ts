/** A browser's pages are its own matter. */
export const clearTraces = async () => {};
export const isHeld = () => false;
export const holdTraces = (_isPrivate: boolean) => () => {};
