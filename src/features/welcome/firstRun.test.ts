import { onBoardingScreenRender, setOpenOnBoardingTab } from '#/features/session/state/user';
import { remote } from '#/services/flags';
import { start } from '#/testing/store';
import { beginFirstRun, putOffFirstRun } from './firstRun';

afterEach(() => jest.restoreAllMocks());

/** What an earlier start left: whether the first run showed, and how many choices were made in it. */
type Left = [isShown: boolean | undefined, choices: number];

function startAfter([isShown, choices]: Left, variant = 'variantB') {
  jest.spyOn(remote, 'getRemoteAppConfig').mockReturnValue(variant);
  const { store } = start();
  store.dispatch(onBoardingScreenRender(isShown));
  store.dispatch(setOpenOnBoardingTab(choices));
  const read = (): Left => {
    const { isOnBoardingScreenRender, isOpenOnBoardingTab } = store.getState().userInfoReducer;
    return [isOnBoardingScreenRender, isOpenOnBoardingTab];
  };
  return { store, read };
}

test.each<[string, Left, string, Left]>([
  ['a new person', [undefined, 0], 'variantB', [true, 0]],
  ['a new person whom the service does not welcome', [undefined, 0], 'variantA', [false, 1]],
  ['a new person without a word from the service', [undefined, 0], '', [false, 1]],
  ['somebody who has chosen nothing yet', [true, 0], 'variantB', [true, 0]],
  ['somebody who left in the middle of a way', [true, 1], 'variantB', [false, 1]],
  ['somebody who is past it', [false, 2], 'variantB', [false, 2]],
])('%s', (_, left, variant, then) => {
  const { store, read } = startAfter(left, variant);
  expect(beginFirstRun(store)).toBe(then[0]);
  expect(read()).toEqual(then);
});

test.each<[string, Left, Left]>([
  ['puts the first run off', [true, 0], [undefined, 0]],
  ['ends it after a choice, or a tab that it opens would stay covered', [true, 1], [false, 1]],
  ['does not bring it back', [false, 0], [false, 0]],
])('a link %s', (_, left, then) => {
  const { store, read } = startAfter(left);
  putOffFirstRun(store);
  expect(read()).toEqual(then);
});
