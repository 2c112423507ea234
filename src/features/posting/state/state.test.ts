import { PP_BASIC_URL, PP_LOCATION_URL } from '#/services/endpoints/posting';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { fetchPPSteps, postProperty } from './listing';
import { fetchYoutubeVideoData } from './lookups';
import { fetchPPTypeMaster, getDistrictList } from './masters';
import { postPropertyMediaData } from './media';

function begin() {
  const { store, calls } = start();
  const { dispatch, getState } = store;
  const held = () => getState().postPropertyReducer;
  return { dispatch, calls, held, answers: () => getState().answers.last };
}
afterEach(() => jest.restoreAllMocks());

test('master lists merge by name, and fail together with the property types', async () => {
  const { dispatch, calls, held } = begin();
  const load = async (name: string, commercialStatus = 200) => {
    dispatch(fetchPPTypeMaster({ bodyData: { types: [name] } }));
    const [lists, residential, commercial] = calls.splice(0);
    await lists?.answer({ [name]: [{ id: 1, name }] });
    await residential?.answer([]);
    await commercial?.answer([], commercialStatus);
  };
  await load('facings');
  await load('sellers');
  await load('reasons', 500);
  expect(Object.keys(held().typeMasterData ?? {})).toEqual(['facings', 'sellers']);
  expect(held()).toMatchObject({ typeFetchFail: true });
});

test('a late list of districts does not replace that of the city chosen after it', async () => {
  const { dispatch, calls, held } = begin();
  for (const city_id of [1, 2]) dispatch(getDistrictList({ bodyData: { city_id } }));
  await calls[1]?.answer([{ id: 21 }]);
  await calls[0]?.answer([{ id: 11 }]);
  expect(held().districtList?.data).toEqual([{ id: 21 }]);
});

test('saves add up in the running listing', async () => {
  const { dispatch, calls, held } = begin();
  dispatch(postProperty({ bodyData: {}, restData: { endPoint: PP_BASIC_URL, key: 'propertyBasicDetails' } }));
  await calls[0]?.answer({ id: 12 });
  dispatch(
    postProperty({
      bodyData: {},
      restData: { endPoint: PP_LOCATION_URL, key: 'propertyLocation', propertyId: 12 },
    }),
  );
  await calls[1]?.answer({ lat: 24 });
  expect(held().currentPPObject).toEqual({ id: 12, lat: 24, key: 'propertyLocation' });
});

test('the step list calls back before the slice has it, and also when no response comes', async () => {
  const { dispatch, calls, held } = begin();
  const seen: unknown[] = [];
  const ask = () =>
    dispatch(
      fetchPPSteps({
        propertyId: '',
        onSuccess: ({ data }) => seen.push([data?.id, held().stepsFetechingData]),
        onFail: () => seen.push('failed'),
      }),
    );
  ask();
  await calls[0]?.answer({ id: 5 });
  ask();
  await calls[1]?.fail();
  ask();
  await calls[2]?.answer(null, 500);
  expect(seen).toEqual([[5, undefined], 'failed', 'failed']);
  expect(held().stepsFetechingData?.data).toEqual({ id: 5 });
});

test('signing out forgets the draft and the admission to post', async () => {
  const { dispatch, calls, held } = begin();
  dispatch({ type: 'LISTER_ADMITTED' });
  dispatch(fetchPPSteps({ propertyId: '' }));
  await calls[0]?.answer({ id: 5 });
  expect(held().ppSession).toBe(true);
  dispatch({ type: 'RESET_USER_DATA' });
  expect([held().ppSession, held().stepsFetechingData]).toEqual([undefined, undefined]);
});

test('saves that an expired session cuts off do not count as running afterwards', async () => {
  const { dispatch, calls, held } = begin();
  dispatch(postProperty({ bodyData: {}, restData: { endPoint: PP_BASIC_URL, key: 'propertyBasicDetails' } }));
  dispatch(postPropertyMediaData({ bodyData: { id: 12 } }));
  dispatch({ type: 'RESET_USER_DATA' });
  for (const call of calls) await call.answer(null, 401);
  expect([held().postingProperty, held().postingPropMedia]).toEqual([undefined, undefined]);
});

test('a private video has a message of its own', async () => {
  const { dispatch, calls, answers } = begin();
  dispatch(fetchYoutubeVideoData({ bodyData: { videoId: 'abc' } }));
  await calls[0]?.answer(null, 401);
  expect(answers().PP_YOUTUBE_CONTENT_REQUEST?.error).toBe(strings('postProperty.common.ytError'));
});
