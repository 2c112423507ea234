/*
 * Fetches a JSON object and keeps it in the store beside a loading flag. `actionFontDownload` sets
 * the flag and wakes the saga, which answers with a success or an error, and either one clears the
 * flag.
 */
import { call, put } from 'redux-saga/effects';
import { JSON_FONT_URL } from '#/services/endpoints/outside';
import { getJsonFromApi } from '#/services/network';
import { watch } from '#/state/request';
import { slice } from '#/state/slice';

/** The icon font's glyph map as the server sends it. Icons are drawn from the built-in table, not from this one. */
type GlyphMapState = { fontLoading: boolean; fontData: object };

declare module '#/state/actions' {
  interface AppActions {
    FONT_DOWNLOAD_REQUEST: undefined;
    FONT_DOWNLOAD_SUCCESS: { fontObject: object };
    FONT_DOWNLOAD_ERROR: undefined;
  }
  interface AppState {
    customIconReducer: GlyphMapState;
  }
}

const initial: GlyphMapState = { fontLoading: false, fontData: {} };

export const customIconReducer = slice(initial, {
  FONT_DOWNLOAD_REQUEST: () => ({ fontLoading: true }),
  FONT_DOWNLOAD_SUCCESS: ({ fontObject }) => ({ fontLoading: false, fontData: fontObject }),
  FONT_DOWNLOAD_ERROR: () => ({ fontLoading: false }),
});

export const actionFontDownload = () => ({ type: 'FONT_DOWNLOAD_REQUEST' }) as const;

function* handleFetchFontFile(): Generator {
  try {
    // An answer of null or undefined counts as a success with an empty map, so `fontData` stays an
    // object.
    const fontObject = (yield call(getJsonFromApi, JSON_FONT_URL)) ?? {};
    yield put({ type: 'FONT_DOWNLOAD_SUCCESS', payload: { fontObject } });
  } catch {
    // The error ends here, and the action carries no reason for it.
    yield put({ type: 'FONT_DOWNLOAD_ERROR' });
  }
}

export const fontFileSaga = watch({ every: { FONT_DOWNLOAD_REQUEST: handleFetchFontFile } });
