/** Phones have no browser history. */
export const onHistoryBack = (_handle: () => boolean) => () => {};
export const watchHistory = () => {};
export const onceReturned = (then: () => void) => then();
