/*
 * Sends texts empty tables for both languages, adding no keys.
 */
import { texts } from '../same';

export const welcome = texts({ en: {}, ar: {} });
