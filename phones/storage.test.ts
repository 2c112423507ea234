import './support/nativeModules';
import { read, write } from '#/platform/storage';

test('a session that is deleted while it is being stored is gone', async () => {
  await Promise.all([write('LOGIN_OBJECT', '{"token":"t"}'), write('LOGIN_OBJECT', null)]);
  expect(await read('LOGIN_OBJECT')).toBeNull();
});

test('a write waits for none of another key', async () => {
  const written: string[] = [];
  const keep = async (name: string) => {
    await write(name, 'kept');
    written.push(name);
  };
  await Promise.all(['LOGIN_OBJECT', 'LANGUAGE_CODE_ASYNC_KEY'].map(keep));
  // Sealing takes longer.
  expect(written).toEqual(['LANGUAGE_CODE_ASYNC_KEY', 'LOGIN_OBJECT']);
});
