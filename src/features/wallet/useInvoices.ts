import { useState } from 'react';
import { useIsSignedIn } from '#/features/session/selectors';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useOnFocus } from '#/state/useOnFocus';
import { fetchInvoiceList, selectInvoices } from './state/invoices';

/**
 * The user's invoices and the number of pending ones, loaded whenever the page gains focus. Both requests fill the
 * same list, so the one for all invoices waits for the count.
 */
export function useInvoices() {
  const dispatch = useAppDispatch();
  const isSignedIn = useIsSignedIn();
  const rows = useApp(state => selectInvoices(state).sadadInvoiceListData);
  const isFetching = useApp(state => selectInvoices(state).isFetching);
  const hasFailed = useApp(state => selectInvoices(state).hasFailed);
  const pendingCount = useApp(state => selectInvoices(state).sadadInvoiceItemCount);
  const failedCreations = useApp(state => selectInvoices(state).failedCreations);

  const loadAll = () => dispatch(fetchInvoiceList('all'));
  const count = useAnswer('SADAD_INVOICE_LIST_REQUEST', { ok: loadAll, failed: loadAll });
  const refresh = () => {
    if (isSignedIn) count.send(fetchInvoiceList('pending').payload);
  };
  useOnFocus(refresh, `${isSignedIn} ${failedCreations}`, 0);

  // Each request empties the list; the page keeps the last one until there is a newer one, so that nothing on it flickers.
  const [shown, setShown] = useState(rows);
  if (!isFetching && !hasFailed && shown !== rows) setShown(rows);
  return { invoices: shown ?? [], pendingCount, refresh };
}
