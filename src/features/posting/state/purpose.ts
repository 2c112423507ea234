import { put } from 'redux-saga/effects';
import { isForGood } from '#/components/notices/outcomes';
import type { Id } from '#/domain/listing/listingRecord';
import type { BasicSection, DetailsSection } from '#/domain/posting/sections';
import { settled } from '#/features/unsettled/unsettled';
import { address } from '#/services/address';
import { PP_BASIC_URL, PP_DETAILS_URL } from '#/services/endpoints/posting';
import { same } from '#/services/formats';
import { isUndecided, PATIENT } from '#/services/network';
import { dataAction } from '#/state/actions';
import type { Api, ApiResponse } from '#/state/api';
import { getApi, OK, watch } from '#/state/request';
import type { Body } from './bodies';
import { renewGeneratedText } from './generatedText';

/** A change from sale to rent, or back. The price has to change too: a rent must not show as a sale price. */
export type PurposeChange = { basics: BasicSection; oldPrice: DetailsSection['price'] };

/**
 * The kind under which `useUnsettled` keeps a change that was sent. The change takes two requests, and the
 * phone may close the app between them.
 */
export const PURPOSE = 'purpose';
export type SentPurpose = {
  sentAt: number;
  listingTypeId: Id;
  price: DetailsSection['price'];
  oldPrice: DetailsSection['price'];
};
type Left = SentPurpose & { propertyId: Id };

declare module '#/state/actions' {
  interface AppActions {
    FINISH_PURPOSE: { data: Left & { key: string } };
  }
}

export const finishPurpose = dataAction('FINISH_PURPOSE');

export const isDone = ({ status, data }: ApiResponse) =>
  status === OK && (data as { status?: boolean } | undefined)?.status === true;

/** Saves the purpose after its price. If the server refuses the purpose, this saves the old price again. */
export async function changePurpose(api: Api, details: object, { basics, oldPrice }: PurposeChange) {
  const change = () => api.put<Body<object>>(PP_BASIC_URL, basics);
  const changed = await change().catch(change);
  if (!isDone(changed) && !isUndecided(changed.status))
    await api.put(PP_DETAILS_URL, { ...details, price: oldPrice });
  return changed;
}

/** Saves the purpose if only the price of the change was saved. Returns true once nothing is left to do. */
async function finish(
  { propertyId: id, listingTypeId, price, oldPrice, sentAt }: Left,
  api: Api,
  reader: Api,
) {
  const read = <Section>(endPoint: string) => reader.get<Body<Section>>(address('', endPoint, { id }));
  const details = await read<DetailsSection>(PP_DETAILS_URL);
  const basics = await read<BasicSection>(PP_BASIC_URL);
  if (!isDone(details) || !isDone(basics)) return isForGood(details.status);
  const [saved, place] = [details.data?.data, basics.data?.data];
  if (same(place?.listingTypeId, listingTypeId)) return true;
  // The request that saves the price may still be running.
  if (!same(saved?.price, price)) return Date.now() - sentAt > PATIENT.timeout;
  await changePurpose(api, { ...saved, id }, { basics: { ...place, listingTypeId, id }, oldPrice });
  return false;
}

export const purposeSaga = watch({
  every: {
    *FINISH_PURPOSE({ payload: { data } }) {
      const api = yield* getApi();
      const listingApi = yield* getApi('listing');
      if (!(yield finish(data, api, listingApi).catch(() => false))) return;
      yield put(settled(data.key));
      yield put(renewGeneratedText({ propertyId: data.propertyId }));
    },
  },
});
