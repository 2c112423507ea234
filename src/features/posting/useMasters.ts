import { useEffectEvent, useLayoutEffect } from 'react';
import { useReconnect } from '#/platform/useReconnect';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import type { HeaderKind } from '#/state/api';
import { fetchPPTypeMaster, type MasterEntry } from './state/masters';

const NONE: MasterEntry[] = [];

/**
 * Requests the named master lists, with the residential and commercial property types, on mounting.
 * Lists that an earlier request brought show meanwhile; one that is not held yet is empty.
 */
export function useMasters<const Name extends string>(names: readonly Name[], headers?: HeaderKind) {
  const held = useApp(state => state.postPropertyReducer.typeMasterData);
  const residential = useApp(state => state.postPropertyReducer.residentialData);
  const commercial = useApp(state => state.postPropertyReducer.commercialData);
  const hasEnded = useApp(
    ({ postPropertyReducer: { typeFetchFail, typeFetchSuccess } }) => typeFetchFail || typeFetchSuccess,
  );
  const { send, busy } = useAnswer(fetchPPTypeMaster.type);
  const retry = () => send({ data: { bodyData: { types: names }, headers } });
  const isReady = names.every(name => held?.[name]) && Boolean(residential && commercial);

  const begin = useEffectEvent(retry);
  // biome-ignore lint/correctness/useExhaustiveDependencies: equal names are not requested twice
  useLayoutEffect(() => begin(), [names.join()]);
  useReconnect(() => isReady || retry());

  return {
    lists: Object.fromEntries(names.map(name => [name, held?.[name] ?? NONE])) as Record<Name, MasterEntry[]>,
    residential: residential ?? NONE,
    commercial: commercial ?? NONE,
    isReady,
    busy,
    hasFailed: !isReady && !busy && Boolean(hasEnded),
    retry,
  };
}
