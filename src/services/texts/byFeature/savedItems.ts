import { texts } from '../same';

export const savedItems = texts({ en: {}, ar: {} });
