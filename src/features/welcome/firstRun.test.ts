/*
 * Checks both first-run decisions as tables: each row has the state that was left and the state
 * expected after the call.
 */
import { onBoardingScreenRender, setOpenOnBoardingTab } from '#/features/session/state/user';
import { start } from '#/testing/store';
import { beginFirstRun, putOffFirstRun } from './firstRun';

/** What an earlier start left: whether the first run showed, and how many choices were made in it. */
type Left = [isShown: boolean | undefined, choices: number];

/**
 * Prepares the state with the app's own actions. `read` asks the store anew at each call, so it
 * sees what the tested function changed.
 */
function startAfter([isShown, choices]: Left) {
  const { store } = start();
  store.dispatch(onBoardingScreenRender(isShown));
  store.dispatch(setOpenOnBoardingTab(choices));
  const read = (): Left => {
    const { isOnBoardingScreenRender, isOpenOnBoardingTab } = store.getState().userInfoReducer;
    return [isOnBoardingScreenRender, isOpenOnBoardingTab];
  };
  return { store, read };
}

// The flag has three values: `undefined` before the first run, `true` during it and `false` after.
// The expected flag doubles as the expected return value.
test.each<[string, Left, Left]>([
  ['a new person', [undefined, 0], [true, 0]],
  ['somebody who has chosen nothing yet', [true, 0], [true, 0]],
  ['somebody who left in the middle of a way', [true, 1], [false, 1]],
  ['somebody who is past it', [false, 2], [false, 2]],
])('%s', (_, left, then) => {
  const { store, read } = startAfter(left);
  expect(beginFirstRun(store)).toBe(then[0]);
  expect(read()).toEqual(then);
});

// Back at `undefined`, the next `beginFirstRun` treats the person as new again.
test.each<[string, Left, Left]>([
  ['puts the first run off', [true, 0], [undefined, 0]],
  ['ends it after a choice, or a tab that it opens would stay covered', [true, 1], [false, 1]],
  ['does not bring it back', [false, 0], [false, 0]],
])('a link %s', (_, left, then) => {
  const { store, read } = startAfter(left);
  putOffFirstRun(store);
  expect(read()).toEqual(then);
});
