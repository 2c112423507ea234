export const iamVerification = {};
