import { act, render, renderHook } from '@testing-library/react-native';
import { listingView } from '#/domain/listing/listing';
import { routes } from '#/services/names/routes';
import { start } from '#/testing/store';
import { useFreeOrientation } from './useFreeOrientation';
import { TabVideos } from './widgets/scenes/TabVideos';

const mockTurns: string[] = [];
jest.mock('#/platform/phone', () => ({
  ...jest.requireActual('#/platform/phone'),
  turnScreen: (to: string) => mockTurns.push(to),
  lockPortrait: () => mockTurns.push('portrait'),
}));
beforeEach(() => {
  mockTurns.length = 0;
});

test('only the viewer itself may lie on its side, not what a link opens over it', () => {
  const { navigation, onPage } = start();
  renderHook(useFreeOrientation, { wrapper: onPage });
  act(() => navigation.navigate(routes.WALLET_DESIGN));
  act(() => navigation.goBack());
  expect(mockTurns).toEqual(['any', 'portrait', 'any']);
});

test('a video that filled the screen leaves it upright when another page covers it', () => {
  const { onPage } = start();
  const tab = { keys: 'videos', title: 'Videos', type: 'videos', items: [] };
  const scene = (isCurrent: boolean) => (
    <TabVideos
      media={{ view: listingView({ id: 1 }), gallery: {} }}
      tab={tab}
      isCurrent={isCurrent}
      underBar={0}
    />
  );
  const { rerender } = render(scene(true), { wrapper: onPage });
  mockTurns.length = 0;
  rerender(scene(false));
  expect(mockTurns).toEqual(['portrait']);
});
