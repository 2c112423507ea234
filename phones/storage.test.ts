import './support/nativeModules';
import { read, write } from '#/platform/storage';

test('a session that is deleted while it is being stored is gone', async () => {
  await Promise.all([write('LOGIN_OBJECT', '{"token":"t"}'), write('LOGIN_OBJECT', null)]);
  expect(await read('LOGIN_OBJECT')).toBeNull();
});
