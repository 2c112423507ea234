import { Asset } from 'expo-asset';

/** Declares the font faces; the browser downloads each on first use. */
export async function addFaces(faces: Record<string, number>) {
  for (const [name, file] of Object.entries(faces))
    document.fonts.add(new FontFace(name, `url(${Asset.fromModule(file).uri})`, { display: 'block' }));
}
