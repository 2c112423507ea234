import { readFileSync } from 'node:fs';
import type { FastifyReply } from 'fastify';
import { type Ask, route } from './route';

type Language = Ask['language'];

const fonts: Record<string, string> = {
  'en-400': 'jost/400Regular/Jost_400Regular.ttf',
  'en-600': 'jost/600SemiBold/Jost_600SemiBold.ttf',
  'ar-400': 'noto-kufi-arabic/400Regular/NotoKufiArabic_400Regular.ttf',
  'ar-600': 'noto-kufi-arabic/600SemiBold/NotoKufiArabic_600SemiBold.ttf',
};
export const fontFile = (name: string) => fonts[name] && require.resolve(`@expo-google-fonts/${fonts[name]}`);

export const fontFiles = [
  route('GET', '/pages/fonts/:name.ttf', ({ params }, reply) => {
    reply.type('font/ttf').header('cache-control', 'max-age=86400');
    const file = fontFile(params.name ?? '');
    return file ? readFileSync(file) : reply.callNotFound();
  }),

  // Managed pages ask for these style sheets: the faces of the app, and its icons, which they have none of here.
  route('GET', '/files/fonts/css2', (_, reply) => {
    reply.type('text/css');
    const faces = Object.keys(fonts).map(name => {
      const [language, weight] = name.split('-');
      const family = language === 'ar' ? 'Noto Kufi Arabic' : 'Jost';
      return `@font-face{font-family:'${family}';font-weight:${weight};src:url(/pages/fonts/${name}.ttf)}`;
    });
    return faces.join('\n');
  }),
  route('GET', '/files/fonts/iconography.css', (_, reply) => reply.type('text/css').send('')),
];

/** Text as HTML and SVG show it. */
export const escaped = (text: unknown) =>
  String(text ?? '').replace(/[&<>"']/g, sign => `&#${sign.charCodeAt(0)};`);

const style = `
@font-face{font-family:Face;font-weight:400;src:url(/pages/fonts/LANGUAGE-400.ttf)}
@font-face{font-family:Face;font-weight:600;src:url(/pages/fonts/LANGUAGE-600.ttf)}
*{box-sizing:border-box;margin:0}
body{font:400 15px/1.6 Face,sans-serif;color:#161A33;background:#F5F5F9;padding:24px 16px}
main{max-width:448px;margin:0 auto;display:grid;gap:16px}
h1{font-size:22px;font-weight:600;line-height:1.4}
h2{font-size:16px;font-weight:600;margin-bottom:4px}
p,dt{color:#5B6078}
section{background:#fff;border:1px solid #E6E7F0;border-radius:16px;padding:16px}
dl{display:grid;grid-template-columns:auto auto;gap:8px 16px;justify-content:space-between}
dd{text-align:end;font-weight:600}
ol{display:grid;gap:12px;padding-inline-start:20px}
a{display:grid;place-items:center;min-height:48px;border-radius:12px;padding:8px 16px;font-weight:600;text-decoration:none;text-align:center;color:#3A3FC4;background:#EEEFFC}
a.main{color:#fff;background:#3A3FC4}
a.bad{color:#C2273A;background:#FDECEE}`;

/** A page of the back end in the look of the app. */
export function page(reply: FastifyReply, language: Language, title: string, ...blocks: string[]) {
  reply.type('text/html; charset=utf-8');
  return `<!doctype html>
<html lang="${language}" dir="${language === 'ar' ? 'rtl' : 'ltr'}">
<meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1">
<title>${escaped(title)}</title>
<style>${style.replaceAll('LANGUAGE', language)}</style>
<main><h1>${escaped(title)}</h1>
${blocks.join('\n')}
</main></html>`;
}

export const paragraph = (text: string) => `<p>${escaped(text)}</p>`;
export const section = (title: string, text: string) =>
  `<section><h2>${escaped(title)}</h2>${paragraph(text)}</section>`;
export const facts = (rows: [name: string, value: unknown][]) =>
  `<section><dl>${rows.map(([name, value]) => `<dt>${escaped(name)}</dt><dd><bdi>${escaped(value)}</bdi></dd>`).join('')}</dl></section>`;
/** Numbered steps. */
export const list = (steps: string[]) =>
  `<section><ol>${steps.map(step => `<li>${escaped(step)}</li>`).join('')}</ol></section>`;
export const link = (text: string, to: string, look: 'main' | 'soft' | 'bad' = 'soft') =>
  `<a class="${look}" href="${escaped(to)}">${escaped(text)}</a>`;
