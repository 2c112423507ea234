/** A new random id. */
export const uuid = () => globalThis.crypto.randomUUID();
