/*
 * No Arabic entries; the English `property` table gives the type.
 */
import type { property as english } from '../en/property';
import type { Same } from '../same';

export const property: Same<typeof english> = {};
