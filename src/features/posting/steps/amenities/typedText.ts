import { decodeHTMLEntities } from '#/services/markup';

/** A text as its author typed it, whatever a server or a website's editor has made of its lines and signs. */
export const typedText = (stored = '') =>
  decodeHTMLEntities(
    stored
      .replace(/<br\b[^>]*>\n?|<\/(p|div|li|h\d)>\s*/gi, '\n')
      .replace(/<li\b[^>]*>/gi, '• ')
      .replace(/<\/?[a-z][^>]*>/gi, ''),
  ).trim();
