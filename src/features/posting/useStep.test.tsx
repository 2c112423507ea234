import { act, renderHook } from '@testing-library/react-native';
import { useState } from 'react';
import type { Id } from '#/domain/listing/listingRecord';
import { PP_BASIC_URL, PP_DETAILS_URL, PP_STEPS_URL } from '#/services/endpoints/posting';
import { start } from '#/testing/store';
import { fetchPPSteps } from './state/listing';
import { useStep } from './useStep';

const EARLIER = { id: 11, currentStep: 'photos_videos' };
const BEGUN = { id: 12, currentStep: 'basic_details' };

test.each([
  ['goes on with what the first has begun', EARLIER, BEGUN, 12],
  ['begins the listing where the first did not arrive', EARLIER, EARLIER, undefined],
  ['goes on also where nobody knew of an earlier draft', undefined, { ...BEGUN, id: 13 }, 13],
])('after a first save without an answer, the next %s', async (_, earlier, draft, id) => {
  const { store, calls, onPage } = start();
  const sentTo = (url: string) => calls.filter(({ path }) => path === url);
  store.dispatch(fetchPPSteps({ propertyId: '' }));
  const [question] = sentTo(PP_STEPS_URL);
  await (earlier ? question?.answer(earlier) : question?.fail());
  const { result } = renderHook(
    () => {
      const [propertyId, onCreated] = useState<Id>('');
      return useStep({ name: 'basic' }, { propertyId, onCreated, freshProperty: true });
    },
    { wrapper: onPage },
  );
  const save = () => act(async () => result.current.save({ cityId: 1 }));
  await save();
  await sentTo(PP_BASIC_URL)[0]?.fail();
  await save();
  expect(sentTo(PP_BASIC_URL)).toHaveLength(1);
  await sentTo(PP_STEPS_URL)[1]?.answer(draft);
  expect(sentTo(PP_BASIC_URL)[1]?.body).toEqual({ cityId: 1, id });
});

test.each([
  ['only goes on where nothing was changed', {}, [7], []],
  ['is saved where something was, and also where that is taken back after a failure', {}, [6, 7], [6, 7]],
  ['of a draft is always saved', { draftProperty: true }, [7], [7]],
])('a step %s', async (_, params, typed, sent) => {
  const { calls, onPage } = start();
  const goNext = jest.fn();
  const props = { propertyId: 21, goNext, ...params };
  const { result } = renderHook(() => useStep({ name: 'details' }, props), { wrapper: onPage });
  await calls[0]?.answer({ id: 21, price: '7', buildYear: null });
  const saved = () => calls.filter(({ path, body }) => path === PP_DETAILS_URL && body.id);
  for (const price of typed) {
    expect(goNext).not.toHaveBeenCalled();
    await act(async () => result.current.save({ price, buildYear: '' }));
    const call = saved().at(-1);
    await (price === 7 ? call?.answer({}) : call?.fail());
  }
  expect(saved().map(({ body }) => body.price)).toEqual(sent);
  expect(goNext).toHaveBeenCalledTimes(1);
});
