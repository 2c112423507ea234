/*
 * Passes texts an empty table for English and for Arabic.
 */
import { texts } from '../same';

export const links = texts({ en: {}, ar: {} });
