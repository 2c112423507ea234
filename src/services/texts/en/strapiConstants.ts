export const strapiConstants = {};
