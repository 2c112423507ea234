import type { ReactTestInstance } from 'react-test-renderer';
import { routes } from '#/services/names/routes';
import { EXAMPLES } from '../sandbox/world/examples';
import { app, install, settle } from './support/app';
import { go, press, seeHomes } from './support/steps';

const styleOf = ({ props }: ReactTestInstance) => require('react-native').StyleSheet.flatten(props.style);

function scrollsSideways(view: ReactTestInstance | null): boolean {
  return !!view && (view.props.horizontal === true || scrollsSideways(view.parent));
}

/** Whatever has a width of its own that this room can't hold. */
const tooWide = (room: number) =>
  app.screen.UNSAFE_root.findAll(
    view => typeof view.type === 'string' && styleOf(view)?.width > room && !scrollsSideways(view),
  ).map(styleOf);

async function resize(width: number) {
  const size = { width, height: 900, scale: 2, fontScale: 1 };
  await app.act(async () => require('react-native').Dimensions.set({ window: size, screen: size }));
  await settle();
}

test('on a tablet the app is a column, and it follows a phone that is folded', async () => {
  await install();
  await seeHomes();
  /** How many columns lie over each other: the app's own, and one for each modal. */
  const look = async (count: number) => {
    for (const [width, room] of [
      [800, 480],
      [412, 412],
    ] as const) {
      await resize(width);
      expect(tooWide(room)).toEqual([]);
      const columns = app.screen.UNSAFE_root.findAll(
        view => typeof view.type === 'string' && styleOf(view)?.maxWidth === room,
      );
      expect(columns).toHaveLength(count);
    }
  };
  await look(1);
  await go(routes.PROPERTY_DETAIL_PAGE_ROUTE, { params: { id: EXAMPLES.deal } });
  await look(1);
  await press('button', 'خيارات أخرى');
  await look(2);
});
