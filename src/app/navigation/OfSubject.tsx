import { type ReactNode, useLayoutEffect, useState } from 'react';
import { Provider, useStore } from 'react-redux';
import type { AppStore } from '#/state/store';

/** Gives a page the store as the pages of its subject see it. A page within another has that of the outer one. */
export function OfSubject({ subject, children }: { subject?: string; children: ReactNode }) {
  const outer = useStore() as AppStore;
  const [store] = useState(() => (subject === undefined ? outer : outer.of(subject)));
  return (
    <Provider store={store}>
      <Held store={store} />
      {children}
    </Provider>
  );
}

/** Stands before the page, so that its effect runs before those of the page. */
function Held({ store }: { store: AppStore }) {
  useLayoutEffect(() => store.hold(), [store]);
  return null;
}
