import type { eWallet as english } from '../en/eWallet';
import type { Same } from '../same';

export const eWallet: Same<typeof english> = {};
