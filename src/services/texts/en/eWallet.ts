export const eWallet = {};
