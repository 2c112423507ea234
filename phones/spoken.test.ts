import { PEOPLE } from '#/testing/visits/visit';
import { app, install } from './support/app';
import { press, seeHomes, type } from './support/steps';
import { unheard } from './support/unheard';

test('every page is searched for what nobody could make sense of by ear', () => {
  const { createElement: draw } = require('react');
  const { Pressable, TextInput, View } = require('react-native');
  const { render } = require('@testing-library/react-native/pure');
  const { Glyph } = require('#/components/pictures/Glyph');
  const { Text } = require('#/components/words/Text');
  const { MapMarker } = require('#/platform/MapCanvas');
  const icon = draw(Glyph, { name: 'close', size: 10 });
  const page = (name?: string) => [
    draw(Pressable, { key: 1, role: 'button', 'aria-label': name }, icon),
    draw(TextInput, { key: 2, placeholder: 'City', 'aria-label': name }),
    draw(MapMarker, { key: 3, point: [46, 24], label: name }, icon),
    draw(View, { key: 4 }, icon, draw(Text, { says: name }, '3')),
    draw(View, { key: 5, role: 'img', 'aria-label': 'Live', collapsable: !name }, icon),
  ];
  const found = (name?: string) => unheard(render(draw(View, {}, page(name))).toJSON());
  expect(found('Bedrooms')).toEqual([]);
  expect(found()).toEqual([
    'Nothing names a button in app',
    'Nothing names a TextInput in app',
    expect.stringMatching(/^Nothing names a (img|MapMarker) in app$/),
    'Only a picture tells what 3 counts in app',
    'Phones leave out "Live" in app',
  ]);
});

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
