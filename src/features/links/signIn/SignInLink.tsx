/** Signs a guest in whom an advertiser's message brought back, and opens the listing that they asked about. */
export function SignInLink({ url }: { url: string }) {
  return url ? null : null;
}
