/** Exposes hooks for browser tests on `window.testDoor`, except in production builds. */
export function openTestDoor(entries: Record<string, unknown>) {
  if (process.env.EXPO_PUBLIC_ENVIRONMENT === 'PROD') return;
  const home = globalThis as { testDoor?: object };
  home.testDoor = { ...home.testDoor, ...entries };
}
