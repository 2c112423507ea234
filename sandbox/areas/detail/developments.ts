/*
 * Answers for projects and plans, the parents, and for the units and plots below them. A request
 * first goes through parentAsked or childAsked, which throw a 404 when nothing fits, and the
 * record found then goes to a builder. Parents start from their card and gain fields; children are
 * first turned into homes by asHome, so that the builders for ordinary listings serve them too.
 */
import type { ProjectRecord } from '#/domain/development/records';
import type { Amenities } from '#/domain/listing/detailRecord';
import { commercialPropertyTypeData, propertyTypeData, searchSlug } from '#/domain/search/filterTables';
import { COMPOUND_DETAIL_URL } from '#/services/endpoints/listings';
import {
  COMPOUND_GALLERY_URL,
  COMPOUND_UNIT_DETAIL_DATA_URL,
  MUHAKATAT_GALLERY_URL,
  MUHAKATAT_PLOT_URL,
} from '#/services/endpoints/projects';
import { type Ask, ok, route, Stop } from '../../server/route';
import type { Plan, Project } from '../../world/records';
import { galleryOf } from '../gallery/sections';
import { cardOf, type Reader } from '../listings/cards';
import { asHome, availabilityOf, childCard, withChildFields } from '../units/cards';
import { outlineAddress } from '../units/outlines';
import { type Child, childOf, parentOf } from '../units/store';
import { amenitiesOf } from './amenities';
import { licenceFields } from './licence';
import { detailOf } from './record';

/**
 * The error is returned and thrown by the caller, so that the compiler sees the code end there and
 * narrows the type of what was found.
 */
const missing = ({ say }: Ask) => new Stop(404, say('No such listing', 'الإعلان غير موجود'));

/** By its id or, as links do, by its slug. */
function parentAsked(ask: Ask, id = '') {
  const found = ask.state.world.find(id.split('-').at(-1) ?? '');
  // An ordinary listing has an id in the same world, so finding a record is not enough: its type
  // must fit too.
  if (found?.type !== 'project' && found?.type !== 'plan') throw missing(ask);
  return found;
}

/** A unit or plot is found only below its own project or plan. */
function childAsked(ask: Ask) {
  const { id, parent } = ask.params;
  const child = childOf(ask.state, id);
  // Path values are strings, hence Number. The parent must be a bare id here: a slug such as
  // garden-12 gives NaN, which equals no id, and so ends in a 404.
  if (!child || parentOf(ask.state, child).id !== Number(parent)) throw missing(ask);
  return child;
}

/**
 * Built once when the module loads. If both tables hold the same id, the commercial icon wins,
 * being entered last.
 */
const GLYPHS = new Map(
  [...propertyTypeData, ...commercialPropertyTypeData].map(({ id, propertyIcon }) => [id, propertyIcon]),
);

/** The types of a project's units, and how many there are of each. */
const typesOf = ({ kinds, units }: Project, { language }: Reader) =>
  kinds.map(({ id, slug, name }) => ({
    icon: GLYPHS.get(searchSlug(slug)),
    name: name[language],
    count: units.filter(({ kind }) => kind.id === id).length,
  }));

function parentRecord(parent: Project | Plan, reader: Reader): ProjectRecord {
  const { language, say } = reader;
  const card: ProjectRecord = cardOf(parent, reader);
  // Falls back to an empty lister, so the fields read from it below are merely undefined.
  const { propertyOwner: lister = {}, updatedAt } = licenceFields(parent, reader);
  const { name } = card.contactDetails ?? {};
  const unitsAvailable = availabilityOf(parent);
  // The order is fixed: the kind, then verified where it applies, then whether anything is still
  // available.
  const labels = [
    parent.type === 'plan'
      ? { type: 'muhakatat', name: say('Master plan', 'مخطط') }
      : { type: 'project', name: say('Project', 'مشروع') },
    ...(parent.verified ? [{ type: 'verified', name: 'Verified' }] : []),
    unitsAvailable.available
      ? { type: 'available', name: say('Available', 'متاح') }
      : { type: 'sold', name: say('Sold out', 'مباع بالكامل') },
  ];
  // The card is spread first so that the fields after it win. projectInfo, contactDetails and
  // developerInfo spread the card's own values again, since replacing them whole would lose what
  // the card had put there.
  return {
    ...card,
    updatedAt,
    unitsAvailable,
    refNo: parent.reference,
    projectInfo: { ...card.projectInfo, description: parent.description[language], labels },
    leadContactInfo: { ownerName: name },
    contactDetails: {
      ...card.contactDetails,
      brand: lister.brand,
      seller: name,
      referenceNo: parent.reference,
      roleNameEn: lister.enUserRole,
      roleNameAr: lister.arUserRole,
    },
    ...(parent.type === 'plan'
      ? { kmlUrl: outlineAddress(parent, reader), propertyOwner: { ...lister, name } }
      : {
          propertyTypes: typesOf(parent, reader),
          developerInfo: { ...card.developerInfo, about: parent.advertiser.about?.[language] },
        }),
  };
}

function parentAmenities(parent: Project | Plan, reader: Reader): Amenities {
  // The streets of the first plot or unit stand for the whole parent; one without any gets an
  // empty list.
  const streets = (parent.type === 'plan' ? parent.plots : parent.units)[0]?.streets ?? [];
  if (parent.type === 'project') return amenitiesOf({ amenities: parent.amenities, streets }, reader);
  // A plan's services are the same three for every plan and go into a field of their own, beside
  // garden as its one amenity.
  const services = amenitiesOf({ amenities: ['electricity', 'water', 'sewage'], streets }, reader).amenities;
  return { ...amenitiesOf({ amenities: ['garden'], streets }, reader), services };
}

/** Its description is the card's one highlighted line. */
function childRecord(child: Child, reader: Reader) {
  // detailOf knows only listings, so the child goes in as a home and gets its own fields back at
  // the end through withChildFields.
  const record = detailOf(asHome(child), reader);
  const { description } = childCard(child, reader).propertyInfo;
  return withChildFields({ ...record, propertyInfo: { ...record.propertyInfo, description } }, child, reader);
}

/** The pages of projects, plans, units and plots. */
export const developments = [
  route('GET', COMPOUND_DETAIL_URL, ask => ok(parentRecord(parentAsked(ask, ask.query.projectId), ask))),
  ...[COMPOUND_GALLERY_URL, MUHAKATAT_GALLERY_URL].map(base =>
    route('GET', `${base}/:id/amenities`, ask => ok(parentAmenities(parentAsked(ask, ask.params.id), ask))),
  ),
  ...[COMPOUND_UNIT_DETAIL_DATA_URL, MUHAKATAT_PLOT_URL].flatMap(base => {
    // Units and plots share these paths, and both ids are needed, because childAsked compares the
    // child's parent with the one in the path.
    const path = `${base}/:parent/unit/:id`;
    return [
      route('GET', path, ask => ok(childRecord(childAsked(ask), ask))),
      route('GET', `${path}/amenities`, ask => ok(amenitiesOf(asHome(childAsked(ask)), ask))),
      route('GET', `${path}/gallery`, ask => ok(galleryOf(asHome(childAsked(ask)), ask))),
    ];
  }),
];
