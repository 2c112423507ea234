/** Phones keep the caret by themselves. */
export const keepCaret: ((event: { nativeEvent: unknown }) => void) | undefined = undefined;
