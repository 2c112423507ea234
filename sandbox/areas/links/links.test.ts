import { listingView, shareLink } from '#/domain/listing/listing';
import { createWorld } from '../../world/world';
import { cardOf } from '../listings/cards';
import { readLink } from './links';

const world = createWorld();
const reader = { language: 'en', say: (en: string) => en, origin: 'http://localhost' } as const;
const [listing, project, plan] = [world.listings[3]!, world.projects[3]!, world.plans[3]!];
const [unit, plot] = [project.units[1]!, plan.plots[1]!];

test('what the app shares of a listing leads back to it', () => {
  const linkOf = (offer: Parameters<typeof cardOf>[0], part?: Parameters<typeof listingView>[1]) =>
    readLink(world, shareLink(listingView(cardOf(offer, reader), part)));
  expect(linkOf(listing)).toMatchObject({
    ...{ module: 'property', identifier: listing.id, isProperty: true, type: listing.purpose },
  });
  expect(linkOf(project)).toMatchObject({ module: 'project', identifier: project.id });
  expect(linkOf(unit, { kind: 'unit', parent: project.id })).toMatchObject({
    ...{ module: 'project', identifier: unit.id, parameters: { projectId: project.id } },
  });
  expect(linkOf(plan)).toMatchObject({ isMasterplan: true, parameters: { masterplanId: String(plan.id) } });
  expect(readLink(world, `/link/masterplan?masterplanId=${plan.id}&plotId=${plot.id}`)).toMatchObject({
    ...{ module: 'masterplan', isMasterplan: true, parameters: { plotId: String(plot.id) } },
  });
});

test('a search link gets the names of its places, and its category is no purpose', () => {
  const link = 'https://selvar.example/en/search?districtid=27302,27301&type=commercial&bedroomsCount=3';
  expect(readLink(world, link)).toMatchObject({
    module: 'search',
    type: undefined,
    parameters: {
      ...{ locationType: 'district', cityid: 273, cityNameEn: 'Riyadh', type: 'commercial' },
      ...{ districtid: [27302, 27301], districtNameEn: ['Hittin', 'Al Malqa'], bedroomsCount: ['3'] },
    },
  });
});
