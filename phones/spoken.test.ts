import { PEOPLE } from '#/testing/visits/visit';
import { app, install } from './support/app';
import { press, seeHomes, type } from './support/steps';

test('a refused code is said once to those who can’t see it', async () => {
  await install();
  await seeHomes();
  await press('tab', 'المزيد');
  await press('button', 'تسجيل الدخول');
  await type('رقم الجوال', PEOPLE.owner);
  await type('رمز التحقق', '0000');
  const { children: refusal } = (await app.screen.findByText(/^الرمز غير صحيح/)).props;
  // A live region tells it on Android; iPhones know none.
  const { announceForAccessibilityWithOptions: say } = require('react-native').AccessibilityInfo;
  const words = process.env.EXPO_OS === 'ios' ? [refusal] : [];
  await app.waitFor(() => expect(say).toHaveBeenCalledTimes(words.length));
  // It has time to say it again.
  await new Promise(done => setTimeout(done, 1500));
  expect(say.mock.calls.map(([text]: [string]) => text)).toEqual(words);
});

test('the sheet of the plus entry hides the page from a screen reader, until its way to escape closes it', async () => {
  await install();
  await seeHomes();
  await press('button', 'إضافة');
  expect(app.screen.queryAllByTestId('virediroCard')).toEqual([]);
  const [sheet] = app.screen.UNSAFE_root.findAll(
    view => typeof view.type === 'string' && view.props.onAccessibilityEscape,
  );
  await app.act(async () => sheet?.props.onAccessibilityEscape());
  await seeHomes();
});
