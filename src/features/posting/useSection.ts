import { useEffect, useEffectEvent, useState } from 'react';
import { isForGood } from '#/components/notices/outcomes';
import type { Id } from '#/domain/listing/listingRecord';
import { type SectionOf, STEPS, type StepName } from '#/domain/posting/steps';
import { useReconnect } from '#/platform/useReconnect';
import { address } from '#/services/address';
import { useAnswer } from '#/state/answers';
import { afterSave } from './state/inTurn';
import { getPostedPropertyData } from './state/listing';

/** Reads one stored section of a listing on mounting. Without an id there is nothing to read. */
export function useSection<Name extends StepName>(name: Name, id: Id) {
  const { key, endPoint } = STEPS[name];
  const [face, setFace] = useState<'reading' | 'read' | 'failed' | 'gone'>(id ? 'reading' : 'read');
  const [section, setSection] = useState<SectionOf<Name>>();
  const { send } = useAnswer(getPostedPropertyData.type, {
    ok({ data }) {
      setSection(data as SectionOf<Name>);
      setFace('read');
    },
    failed: (_error, _asked, status) => setFace(isForGood(status) ? 'gone' : 'failed'),
  });
  const retry = () => {
    if (face === 'read') return;
    setFace('reading');
    // A user who comes back to the step during a save would otherwise see the old values.
    void afterSave(endPoint, id, async () =>
      send({ data: { restData: { key, endPoint: address('', endPoint, { id }) } } }),
    );
  };
  const begin = useEffectEvent(retry);
  useEffect(() => begin(), []);
  useReconnect(retry);
  const isGone = face === 'gone';
  return { section, isRead: face === 'read', hasFailed: face === 'failed' || isGone, isGone, retry };
}
