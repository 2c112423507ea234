export const postProperty = {};
