/** Ready-made searches, each as a tall picture. */
export function CuratedCollection(_: { headerText: string }) {
  return null;
}
