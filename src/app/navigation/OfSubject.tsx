import { type ReactNode, useLayoutEffect, useState } from 'react';
import { Provider, useStore } from 'react-redux';
import type { AppStore } from '#/state/store';
import { missingRow } from './pages';

type OfSubjectProps = { name: string; subject?: string; children: ReactNode };

/** Gives a page the store as the pages of its subject see it. A page within another has that of the outer one. */
export function OfSubject({ name, subject, children }: OfSubjectProps) {
  const outer = useStore() as AppStore;
  const [store] = useState(() =>
    subject === undefined ? outer : outer.of(subject, __DEV__ ? missingRow(name) : undefined),
  );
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
