import type { postProperty as english } from '../en/postProperty';
import type { Same } from '../same';

export const postProperty: Same<typeof english> = {};
