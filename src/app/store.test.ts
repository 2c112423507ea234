import { configureStore } from './store';

async function restored() {
  const { store, persistor } = configureStore();
  await new Promise<void>(done => {
    persistor.subscribe(() => persistor.getState().bootstrapped && done());
  });
  return { store, persistor };
}

test('what an older version knew of a person is gone from the phone at the next start', async () => {
  const known = { localAppVersion: '1.0', userNameEn: 'Sara', userCRandAdvData: { number: '1012345678' } };
  const stored = new Map([['root', JSON.stringify({ userInfoReducer: JSON.stringify(known) })]]);
  Object.assign(globalThis, {
    localStorage: {
      getItem: (key: string) => stored.get(key) ?? null,
      setItem: (key: string, value: string) => stored.set(key, value),
    },
  });
  const { store, persistor } = await restored();
  await persistor.flush();
  expect(store.getState().userInfoReducer.localAppVersion).toBe('1.0');
  expect(stored.get('root')).toContain('localAppVersion');
  expect(stored.get('root')).not.toMatch(/Sara|1012345678/);
});

test('who signs out on a full phone is not signed in at the next start', async () => {
  const known = { isLoginDone: true, authToken: 'a', refreshToken: 'r' };
  const stored = new Map([['root', JSON.stringify({ userInfoReducer: JSON.stringify(known) })]]);
  Object.assign(globalThis, {
    localStorage: {
      getItem: (key: string) => stored.get(key) ?? null,
      setItem() {
        throw new Error('full');
      },
      removeItem: (key: string) => stored.delete(key),
    },
  });
  const { store, persistor } = await restored();
  await persistor.flush();
  expect(stored.has('root')).toBe(true);
  store.dispatch({ type: 'RESET_USER_DATA', payload: { isExpired: false } });
  store.dispatch({ type: 'RESET_USER_INFO' });
  await persistor.flush();
  expect(stored.has('root')).toBe(false);
});
