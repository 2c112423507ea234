import { type ReactNode, useEffect, useState } from 'react';
import { files } from '#/components/assets/files';
import { Kept } from '#/components/pages/Kept';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { useIsSignedIn, usePersonId } from '#/features/session/selectors';
import { useSignIn } from '#/features/session/signIn';
import { strings, type TextKey } from '#/services/texts';

type Reason = {
  /** What one signs in for. */
  reason: Extract<TextKey, `signInTo.${string}`>;
};

type Props = Reason & {
  /** Stands above the way to sign in, where the content brings a header of its own. */
  header?: ReactNode;
  children: ReactNode;
};

/**
 * Shows its content only while somebody is signed in. When a session ends it stands still out of sight, so that the same
 * person finds it as it was; for anybody else it begins anew. An expired session closes no page, so whatever keeps a
 * person's data in its own state stands in here.
 */
export function SignedInOnly({ reason, header, children }: Props) {
  const isSignedIn = useIsSignedIn();
  const id = usePersonId();
  /** Whose content it is. */
  const [owner, setOwner] = useState(isSignedIn ? id : undefined);
  const [hasContent, setHasContent] = useState(isSignedIn);
  if (isSignedIn && !hasContent) {
    setHasContent(true);
    setOwner(id);
  }
  const isOwn = isSignedIn && owner === id;
  // Most pages of the last person close now, and must ask for nothing in the name of the next one before they have gone.
  useEffect(() => {
    if (isSignedIn) setOwner(id);
  }, [isSignedIn, id]);
  return (
    <>
      {hasContent ? (
        <Kept key={owner} isShown={isOwn}>
          {children}
        </Kept>
      ) : null}
      {isSignedIn ? null : header}
      {isSignedIn ? null : <SignInFirst reason={reason} isReturn={hasContent} />}
    </>
  );
}

/** In place of what only its person may see; `isReturn` once they were signed in here. */
export function SignInFirst({ reason, isReturn }: Reason & { isReturn?: boolean }) {
  const whenSignedIn = useSignIn();
  return (
    <OutcomePage
      frame="body"
      tone="empty"
      picture={files.welcome}
      title={strings(isReturn ? 'login.signedOut' : reason)}
      lines={isReturn ? [strings('login.signedOutText')] : undefined}
      buttons={[{ text: strings('EWallet.signIn'), onPress: () => whenSignedIn(() => {}) }]}
    />
  );
}
