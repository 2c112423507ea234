/** A new random id. */
export { randomUUID as uuid } from 'expo-crypto';
