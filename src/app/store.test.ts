import { configureStore } from './store';

test('what an older version knew of a person is gone from the phone at the next start', async () => {
  const known = { localAppVersion: '1.0', userNameEn: 'Sara', userCRandAdvData: { number: '1012345678' } };
  const stored = new Map([['root', JSON.stringify({ userInfoReducer: JSON.stringify(known) })]]);
  Object.assign(globalThis, {
    localStorage: {
      getItem: (key: string) => stored.get(key) ?? null,
      setItem: (key: string, value: string) => stored.set(key, value),
    },
  });
  const { store, persistor } = configureStore();
  await new Promise<void>(done => {
    persistor.subscribe(() => persistor.getState().bootstrapped && done());
  });
  await persistor.flush();
  expect(store.getState().userInfoReducer.localAppVersion).toBe('1.0');
  expect(stored.get('root')).toContain('localAppVersion');
  expect(stored.get('root')).not.toMatch(/Sara|1012345678/);
});
