/*
 * Holds no Arabic texts, only the type of its English counterpart.
 */
import type { lite as english } from '../en/lite';
import type { Same } from '../same';

export const lite: Same<typeof english> = {};
