import { Asset } from 'expo-asset';

/** Names the faces to the browser, which fetches each when a text first shows in it. */
export async function addFaces(faces: Record<string, number>) {
  for (const [name, file] of Object.entries(faces))
    document.fonts.add(new FontFace(name, `url(${Asset.fromModule(file).uri})`, { display: 'block' }));
}
