import type { strapiConstants as english } from '../en/strapiConstants';
import type { Same } from '../same';

export const strapiConstants: Same<typeof english> = {};
