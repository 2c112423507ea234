import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { autoFillFn, autoFillFunc, getDefaultData } from '#/domain/requirement/form/fill';
import { FORM_LISTS, withOwnCategories } from '#/domain/requirement/form/values';
import type { RequirementDraft } from '#/domain/requirement/records';
import { selectMatchMaker } from '#/features/banners/selectors';
import { useMasters } from '#/features/posting/useMasters';
import { useCities, useDistricts } from '#/features/posting/usePlaceLists';
import { getAbandonedFormData, selectRequirementDraft } from '#/features/requirements/state/posts';
import { readCopy } from '#/features/search/state/copies';
import { useIsSignedIn } from '#/features/session/selectors';
import { useAnswer } from '#/state/answers';
import { isHeld } from '#/state/answersSlice';
import type { AppStore } from '#/state/store';
import type { FormParams } from './params';

/** Loads what the form chooses from and what it may start with: the smart-fill record, and a link's draft. */
export function useFill({
  draftId,
  source,
  isHomePage,
  isLinkExpired,
  isTopCta,
  propertyCategory,
}: FormParams) {
  const store = useStore() as AppStore;
  const loggedInUser = useIsSignedIn();
  const masters = useMasters(FORM_LISTS, 'listing');
  const cities = useCities('listing');
  /** Taken once: the next card or banner that leads to a form leaves its own record in the store. */
  const [record] = useState(() => {
    const state = store.getState();
    return isHomePage || isLinkExpired || draftId
      ? getDefaultData(isTopCta, readCopy(state, 'results'), propertyCategory)
      : selectMatchMaker(state).autoFillData;
  });
  /** Undefined while it loads; null when there is none. */
  const [draft, setDraft] = useState<RequirementDraft | null | undefined>(draftId ? undefined : null);
  const districts = useDistricts(draft?.city, 'listing');
  const fetchDraft = useAnswer(getAbandonedFormData.type, {
    ok: ({ data }) => setDraft(data?.requirement?.[0] ?? null),
    failed: () => setDraft(null),
  });

  const begin = useEffectEvent(() => {
    if (!draftId) return;
    const state = store.getState();
    const held = isHeld(state, getAbandonedFormData.type, String(draftId)) && selectRequirementDraft(state);
    if (held) setDraft(held);
    else fetchDraft.send({ data: { bodyData: { draftId, loggedInUser, source } } });
  });
  useLayoutEffect(() => begin(), []);

  const lists = withOwnCategories(masters.lists);
  const sources = [masters, cities, districts];
  const isReady =
    masters.isReady && cities.isRead && draft !== undefined && (!draft?.city || districts.isRead);
  return {
    lists,
    record,
    isReady,
    hasFailed: sources.some(({ hasFailed }) => hasFailed),
    retry() {
      for (const each of sources) if (each.hasFailed) each.retry();
    },
    smartFill: record && autoFillFn(record, lists, cities.list),
    draftFill: draft ? autoFillFunc(draft, lists, cities.list, districts.list) : undefined,
  };
}
