import { STEPS } from '#/domain/posting/steps';
import { listingStatus } from '#/services/names/listingStatus';
import type { State } from '../../server/route';
import { DAY } from '../../world/listings';
import { UNTIDY } from '../../world/untidy';
import type { Posting } from '../posting/posting';
import { seedPosting } from '../posting/postings';

declare module '../posting/posting' {
  interface Posting {
    /** Set by a refresh or an activation; see `expiryOf`. */
    expiresAt?: number;
    /** Its advertising licence has ended: it can be neither refreshed nor activated. */
    isUnlicensed?: boolean;
    editOnWeb?: boolean;
    /** What its advertiser wrote when deactivating it. */
    comment?: string;
  }
}

const {
  TAB_TYPE_ACTIVE: ACTIVE,
  TAB_TYPE_UNDER_REVIEW: UNDER_REVIEW,
  TAB_TYPE_INACTIVE: INACTIVE,
  TAB_TYPE_REJECTED: REJECTED,
  TAB_TYPE_INCOMPLETE: INCOMPLETE,
  TAB_TYPE_SOLDID: SOLD,
  TAB_TYPE_RENTEDID: RENTED,
  TAB_TYPE_EXPIRED: EXPIRED,
} = listingStatus;

/** How long a listing stays online after it is posted, activated or refreshed. */
export const LIFETIME = 90 * DAY;

type Seed = Partial<Posting> & { status: number; forRent?: boolean; isVerified?: boolean; daysLeft?: number };

const EVERY_STATUS: Seed[] = [
  { status: ACTIVE, daysLeft: 3 },
  { status: ACTIVE, forRent: true, isVerified: true },
  { status: UNDER_REVIEW },
  { status: INACTIVE },
  { status: INACTIVE, isUnlicensed: true },
  { status: REJECTED },
  { status: INCOMPLETE },
  { status: SOLD, isVerified: true },
  { status: RENTED, forRent: true },
  { status: EXPIRED, daysLeft: -4 },
  { status: EXPIRED, daysLeft: -40, isUnlicensed: true },
];

const assigned = (count: number, subUserIds: number[]) =>
  Array.from(
    { length: count },
    (_, at): Seed => ({
      status: ACTIVE,
      subUserId: subUserIds[at % subUserIds.length],
      forRent: at % 3 === 2,
      isVerified: at % 4 < 2,
    }),
  );

/** By account, newest first. */
const SEEDS: Record<number, Seed[]> = {
  1: EVERY_STATUS,
  4: [
    ...assigned(22, [6, 101, 102, 103, 104]),
    ...EVERY_STATUS,
    { status: REJECTED },
    { status: ACTIVE, editOnWeb: true },
  ],
  7: assigned(14, [201, 202]),
};

/** Gives 500000010 the untidy listings. The two with the lowest ids are offline, and each has a comment. */
function seedUntidy(state: State) {
  const seeds: Partial<Posting>[] = [
    { status: INACTIVE, comment: 'مؤجر حتى شوال، للتواصل 055 123 4567 أو +966 55 123 4567' },
    { status: REJECTED },
  ];
  for (const [place, id] of Object.keys(UNTIDY.listings).entries()) {
    const model = state.world.find(id);
    if (model?.type !== 'listing') continue;
    const posting = seedPosting(state, model, { accountId: 9, status: ACTIVE, ...seeds[place] });
    const { title, description } = model;
    Object.assign(posting.sections.amenities ?? {}, { title: title.ar, description: description.ar });
  }
}

/** Gives the seeded advertisers their listings, made from the older listings of the market. */
export function seedListings(state: State) {
  const now = Date.now();
  const models = state.world.listings
    .slice(-1500, -100)
    .filter(
      ({ status, licence, advertiser, media }) =>
        status === 'available' && licence && advertiser.whatsApp && media.images.length,
    );
  for (const [accountId, seeds] of Object.entries(SEEDS))
    for (const [place, { forRent, isVerified = false, daysLeft = 60, ...fields }] of seeds.entries()) {
      const purpose = forRent ? 'rent' : 'sale';
      const at = models.findIndex(model => model.purpose === purpose && model.verified === isVerified);
      const [model] = models.splice(at, 1);
      if (!model) return;
      const posting = seedPosting(state, model, {
        accountId: Number(accountId),
        createdAt: now - (place + 1) * DAY,
        updatedAt: fields.status === UNDER_REVIEW ? now : now - ((place + 1) * DAY) / 2,
        expiresAt: now + daysLeft * DAY,
        ...fields,
      });
      if (fields.status === INCOMPLETE) {
        const { basic, location, details, features } = posting.sections;
        Object.assign(posting, {
          sections: { basic, location, details, features },
          currentStep: STEPS.features.apiKey,
        });
      }
    }
  seedUntidy(state);
}
