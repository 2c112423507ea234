export const auction = {};
