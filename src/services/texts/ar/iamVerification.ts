/*
 * An empty table; the group `iamVerification` stands in `ar/strapiConstants`.
 */
import type { iamVerification as english } from '../en/iamVerification';
import type { Same } from '../same';

export const iamVerification: Same<typeof english> = {};
