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
      // By its count, the form asks for consent.
      yield put(getMoreInfoRequirements());
    },
  },
});
