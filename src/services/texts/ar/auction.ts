/*
 * An empty Arabic table, typed against the English `auction` table.
 */
import type { auction as english } from '../en/auction';
import type { Same } from '../same';

export const auction: Same<typeof english> = {};
