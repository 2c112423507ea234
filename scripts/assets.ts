// Draws the app's glyphs, pictures and icons: `node --import tsx scripts/assets.ts`.
import { mkdir, writeFile } from 'node:fs/promises';
import { glyphModule, root } from './assets/glyphs';
import { appPictures, fileOf, pictures } from './assets/pictures';

async function write(path: string, body: string | Buffer) {
  const file = new URL(path, root);
  await mkdir(new URL('.', file), { recursive: true });
  await writeFile(file, body);
  console.log(`${path} ${Math.ceil(body.length / 1024)} KB`);
}

/** The bundler finds pictures only by paths that are written out. */
const filesModule = () => `// Made by scripts/assets.ts.

export const files = {
${Object.keys(pictures)
  .map(name => `  ${name}: require('../../assets/pictures/${name}.webp') as number,`)
  .join('\n')}
};
`;

async function draw() {
  await write('src/components/assets/glyphs.ts', await glyphModule());
  await write('src/components/assets/files.ts', filesModule());
  for (const [name, picture] of Object.entries(pictures))
    await write(`src/assets/pictures/${name}.webp`, await fileOf(picture));
  for (const [name, picture] of Object.entries(appPictures))
    await write(`src/assets/app/${name}.png`, await picture());
}
draw();
