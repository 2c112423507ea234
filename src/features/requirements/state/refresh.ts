import { put, select } from 'redux-saga/effects';
import { selectMatchMaker } from '#/features/banners/selectors';
import { getRequirementStatus } from '#/features/banners/state/propertyBanners';
import { getMoreInfoRequirements } from '#/features/session/state/profile';
import { same } from '#/services/formats';
import type { AppState } from '#/state/actions';
import { watch } from '#/state/request';

/** The latest requirement's status decides whether banners invite to post one. */
function* refreshStatus(isOutdated = true) {
  yield put(getRequirementStatus({ isOutdated }));
}

export const refreshSaga = watch({
  every: {
    POST_REQUIREMENT_SUCCESS: () => refreshStatus(),
    *CLOSE_REQUIREMENTS_SUCCESS({ payload }) {
      const latest = selectMatchMaker((yield select()) as AppState).requirmentStatusData;
      yield* refreshStatus(same(payload.requirementId, latest?.requirementId));
    },
    *DEACTIVATE_REQ_SUCCESS() {
      yield* refreshStatus();
      // By its count, the form asks for consent.
      yield put(getMoreInfoRequirements());
    },
  },
});
