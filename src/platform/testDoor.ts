/** What browser tests read and steer on `window.testDoor`; a production build has no such door. */
export function openTestDoor(entries: Record<string, unknown>) {
  if (process.env.EXPO_PUBLIC_ENVIRONMENT === 'PROD') return;
  const home = globalThis as { testDoor?: object };
  home.testDoor = { ...home.testDoor, ...entries };
}
