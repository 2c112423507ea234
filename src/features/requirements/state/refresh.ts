import { put } from 'redux-saga/effects';
import { getRequirementStatus } from '#/features/banners/state/propertyBanners';
import { getMoreInfoRequirements } from '#/features/session/state/profile';
import { watch } from '#/state/request';

/** The latest requirement's status decides whether banners invite to post one. */
function* refreshStatus() {
  yield put(getRequirementStatus());
}

export const refreshSaga = watch({
  every: {
    POST_REQUIREMENT_SUCCESS: refreshStatus,
    CLOSE_REQUIREMENTS_SUCCESS: refreshStatus,
    *DEACTIVATE_REQ_SUCCESS() {
      yield* refreshStatus();
      // The form opens without waiting. With a count from before the deactivation it would ask for consent again.
      yield put(getMoreInfoRequirements());
    },
  },
});
