import { Asset } from 'expo-asset';

/**
 * Jost has no Arabic letters and Noto Kufi no Latin ones. Each is declared for the other's letters too, in the same
 * weight, else the browser takes a system font.
 */
const LOANS = [
  { from: 'Jost-', to: 'NotoKufiArabic-', unicodeRange: 'U+41-5A, U+61-7A, U+C0-24F' },
  { from: 'NotoKufiArabic-', to: 'Jost-', unicodeRange: 'U+600-6FF, U+750-77F, U+FB50-FDFF, U+FE70-FEFC' },
];

/** Declares the font faces; the browser downloads each on first use. */
export async function addFaces(faces: Record<string, number>) {
  for (const [name, file] of Object.entries(faces)) {
    const source = `url(${Asset.fromModule(file).uri})`;
    document.fonts.add(new FontFace(name, source, { display: 'block' }));
    for (const { from, to, unicodeRange } of LOANS)
      if (name.startsWith(from))
        document.fonts.add(new FontFace(name.replace(from, to), source, { display: 'swap', unicodeRange }));
  }
}

/** Declares the font faces of the first screen, which are downloaded while that is being made. */
export async function fetchFaces(faces: Record<string, number>) {
  await addFaces(faces);
  for (const name of Object.keys(faces)) document.fonts.load(`1em ${name}`).catch(() => undefined);
}
