import { useEffect, useEffectEvent, useState } from 'react';
import type { Id } from '#/domain/listing/listingRecord';
import { useAnswer } from '#/state/answers';
import { type AutoDescription, getAutoDescription } from '../../state/lookups';

/** The title and description that the back end writes for a listing; undefined until it first answers, empty if it fails. */
export function useAutoDescription(postPropertyId: Id, isWanted: boolean) {
  const [generated, setGenerated] = useState<AutoDescription>();
  const { send, busy } = useAnswer(getAutoDescription.type, {
    ok: ({ data = {} }) => setGenerated(data),
    failed: () => setGenerated({}),
  });
  const ask = useEffectEvent(() => send({ data: { bodyData: { postPropertyId } } }));
  useEffect(() => {
    if (isWanted) ask();
  }, [isWanted]);
  return { generated: isWanted ? generated : {}, busy };
}
