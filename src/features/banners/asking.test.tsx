import { render } from '@testing-library/react-native';
import { start } from '#/testing/store';
import { ZavivoBank } from './widgets/banners';

test('a banner that scrolls back into view asks no more for what was refused', async () => {
  const { calls, onPage } = start();
  const row = () => render(<ZavivoBank />, { wrapper: onPage });
  const first = row();
  await calls[0]!.answer({}, 500);
  first.unmount();
  row();
  expect(calls).toHaveLength(1);
});
