/*
 * Empty in Arabic, with its shape tied to the English `profile`.
 */
import type { profile as english } from '../en/profile';
import type { Same } from '../same';

export const profile: Same<typeof english> = {};
