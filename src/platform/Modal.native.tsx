export { Modal } from 'react-native';

/** Only browsers have the key. */
export const onEscapeKey = (_handle: () => boolean) => () => {};
