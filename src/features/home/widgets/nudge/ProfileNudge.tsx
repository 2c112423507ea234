/** Invites a guest to sign in, over the foot of the page that it stands on. */
export function ProfileNudge() {
  return null;
}
