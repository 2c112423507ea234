import { shallowEqual, useStore } from 'react-redux';
import type { Id } from '#/domain/listing/listingRecord';
import { selectSearch } from '#/features/search/selectors';
import { useSearchCopy } from '#/features/search/state/copies';
import { type AppState, useApp, useAppDispatch } from '#/state/actions';
import { answerTo } from '#/state/answersSlice';
import { usePages } from '#/state/pages';
import { fetchInternationalPropertiesList, firstPageOf, PAGE_SIZE } from './state/abroad';

/** The homes in a country, or in all countries abroad, that the filters and the order abroad ask for. */
export function useHomesAbroad(countryId?: Id) {
  const store = useStore<AppState>();
  const dispatch = useAppDispatch();
  const { selection, purpose } = useSearchCopy('abroad');
  const sortBy = useApp(state => selectSearch(state).sortInternationalBy);
  const pageAt = (pageNumber = 0) =>
    fetchInternationalPropertiesList({
      filters: {
        includeProperties: true,
        propertyFor: purpose,
        filterSelectionData: selection,
        countryId,
        sortBy,
      },
      pageNumber,
    });
  const question = firstPageOf(pageAt());
  const list = useApp(state => {
    const { internationalReducer: abroad } = state;
    // Till the first answer comes, the list may still hold another country's homes.
    const isOurs = answerTo(state, 'INTER_PROPERTIES_LIST_REQUEST')?.about === JSON.stringify(question);
    return {
      rows: isOurs ? abroad.propertyListData : undefined,
      count: isOurs ? abroad.propertyCount : undefined,
      busy: Boolean(abroad.isListFetching || abroad.isPaginating),
      failed: Boolean(abroad.propertyListFail || abroad.isPaginationError),
      ended: abroad.isPageFinished,
    };
  }, shallowEqual);
  const pages = usePages({
    held: list.rows?.length ?? 0,
    size: PAGE_SIZE,
    busy: list.busy,
    ended: list.ended,
    query: question,
    next: () => store.getState().internationalReducer.nextPage,
    load: page => dispatch(pageAt(page)),
  });
  return { ...list, ...pages };
}
