/*
 * Sample visits for the tabbed gallery, the grid and the big view, all fed by one listing with
 * media. `example` builds the listing's details and its gallery sections from the scene, and the
 * visits arrange these into the parameters.
 */
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { detailOf } from '../../../sandbox/areas/detail/record';
import { galleryOf } from '../../../sandbox/areas/gallery/sections';
import { EXAMPLES } from '../../../sandbox/world/examples';
import type { Listing } from '../../../sandbox/world/records';
import type { FeatureVisits, Scene } from './visit';

function example({ world, address: origin, language }: Scene) {
  // The cast checks nothing at run time, so the world has to contain this listing.
  const listing = world.find(EXAMPLES.media) as Listing;
  const reader = { origin, language, say: (en: string, ar: string) => (language === 'en' ? en : ar) };
  return { data: detailOf(listing, reader), sections: galleryOf(listing, reader) };
}

/** The gallery opens on its first tab, so each kind of section gets a visit of its own. */
const startingWith = (key: 'images' | 'videos' | 'links360' | 'floorPlan' | 'brochure') => ({
  name: key,
  params(scene: Scene) {
    const { data, sections } = example(scene);
    // Images are left out of the rest because they would otherwise compete for the first tab. For
    // `videos` the state starts with videos and has no images; for `floorPlan`, spreading the
    // others later keeps it in first place, since a repeated key stays where it was first set.
    const { images: _, ...others } = sections;
    return { propertyData: data, galleryState: { [key]: sections[key], ...others } };
  },
});

export const gallery = {
  [routes.TABS_GALLERY]: [
    startingWith('images'),
    startingWith('videos'),
    startingWith('links360'),
    startingWith('floorPlan'),
    startingWith('brochure'),
    {
      name: 'attachments',
      params(scene) {
        const { data, sections } = example(scene);
        const document = { type: consts.PDF, content: 'brochure-1.pdf', entityId: data.id };
        // Without an images section the PDF is the only file.
        const files = [...(sections.images?.data ?? []), document];
        const attachmentsState = [{ type: consts.ATTACHMENTS, data: files }];
        const auction = { isZaRuva: true, bidStartingPrice: 900_000, attachmentsState };
        return { propertyData: data, galleryState: { images: { data: [] } }, auction };
      },
    },
  ],
  [routes.PROPERTY_GRID_GALLERY_ROUTE]: { params: scene => ({ data: example(scene).data }) },
  [routes.PROPERTY_BIG_GALLERY_ROUTE]: { params: scene => ({ data: example(scene).data, selectedIndex: 3 }) },
} satisfies FeatureVisits;
