/** Phones are pressed by fingers, which the shield itself takes. */
export const holdKeys = () => () => {};
