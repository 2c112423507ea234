/*
 * Builds SVG pictures as strings, with texts in either language. `banner` and `logo` work out
 * positions and pass finished parts to `drawing`, which adds the frame, the fonts and the writing
 * direction. Parts go in as they are, so texts must be escaped before.
 */
import { escaped, font } from './page';
import type { Ask } from './route';

type Language = Ask['language'];

/** A drawing that carries its own letters, as pictures load no others. */
function drawing(language: Language, width: number, height: number, ...parts: string[]) {
  // The two weights that the drawings use; another weight would need its own face here.
  const faces = [400, 600].map(weight => {
    const letters = font(`${language}-${weight}`)?.toString('base64');
    return `@font-face{font-family:Face;font-weight:${weight};src:url(data:font/ttf;base64,${letters})}`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}" font-family="Face" direction="${language === 'ar' ? 'rtl' : 'ltr'}"><style>${faces.join('')}</style>${parts.join('')}</svg>`;
}

/**
 * Stands on y = 96 and reaches x = 104. `banner` counts on both to set it on the lower edge, with
 * 12 to spare at the side.
 */
const house =
  '<path d="M0 96V40h34V12h66v84z" fill="#F4EEE4"/><path d="M30 12v-6h74v6zM-4 40v-6h38v6z" fill="#AFA18C"/>' +
  '<path d="M44 48V34a8 8 0 0 1 16 0v14zm24 0V34a8 8 0 0 1 16 0v14zM10 72V54h16v18zm34 0V58h18v14z" fill="#7FA3B8"/>' +
  '<path d="M72 96V62h16v34z" fill="#8C5E3C"/>';

/** Two lines of text beside a small house. */
export function banner(language: Language, title: string, text: string, width = 375, height = 180) {
  // Full size from a height of 150 up; at 75 the house is half as large.
  const scale = Math.min(1, height / 150);
  // Right-to-left text starts at its right end, so Arabic swaps the sides. At a width of 375,
  // English text starts at 20 with the house at 259, Arabic text at 355 with the house at 16.
  const [edge, home] = language === 'ar' ? [width - 20, 16] : [20, width - 116 * scale];
  const top = Math.min(46, height * 0.42);
  return drawing(
    language,
    width,
    height,
    `<rect width="${width}" height="${height}" rx="16" fill="#EEEFFC"/>`,
    `<g transform="translate(${home} ${height - 96 * scale}) scale(${scale})">${house}</g>`,
    `<text x="${edge}" y="${top}" font-size="20" font-weight="600" fill="#161A33">${escaped(title)}</text>`,
    `<text x="${edge}" y="${top + 28}" font-size="14" fill="#5B6078">${escaped(text)}</text>`,
  );
}

/** A name and what it stands for, as logos of partners and licences show them. */
export const logo = (language: Language, name: string, text: string) =>
  drawing(
    language,
    194,
    85,
    '<rect x=".5" y=".5" width="193" height="84" rx="12" fill="#fff" stroke="#E6E7F0"/>',
    `<g text-anchor="middle"><text x="97" y="42" font-size="24" font-weight="600" fill="#3A3FC4">${escaped(name)}</text>`,
    `<text x="97" y="65" font-size="13" fill="#5B6078">${escaped(text)}</text></g>`,
  );
