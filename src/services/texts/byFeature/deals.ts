import { texts } from '../same';

export const deals = texts({ en: {}, ar: {} });
