export const lite = {};
