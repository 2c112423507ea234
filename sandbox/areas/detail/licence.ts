import type { DetailRecord } from '#/domain/listing/detailRecord';
import { consts } from '#/services/names/consts';
import { facts, page } from '../../server/page';
import { route } from '../../server/route';
import type { Offer } from '../../world/records';
import type { Reader } from '../listings/cards';

const ROLES = {
  owner: [consts.PROPERTY_ADD_BY_OWNER, 'Owner', 'المالك'],
  broker: [consts.PROPERTY_ADD_BY_BROKER, 'Broker', 'الوسيط'],
  developer: [consts.PROPERTY_ADD_BY_DEVELOPER, 'Developer', 'المطوّر'],
} as const;

const dayOf = (time: number) => new Date(time).toISOString().slice(0, 10).split('-').reverse().join('/');

/** The advertiser with their licences, and what the deed registry warns of. */
export const licenceFields = (listing: Offer, { language, origin }: Reader): Partial<DetailRecord> => {
  const { id, advertiser, licence, reference, updatedAt } = listing;
  const deed = (listing.type === 'listing' && listing.deed) || [];
  const [postedAs, enUserRole, arUserRole] = ROLES[advertiser.role];
  return {
    listingReference: reference,
    updatedAt: new Date(updatedAt).toISOString(),
    propertyOwner: {
      postedAs: String(postedAs),
      enUserRole,
      arUserRole,
      brand: (advertiser.company ?? advertiser.name)[language],
      ...(licence && {
        falLicenseNumber: advertiser.falLicence,
        zoziAdvertiserNumber: String(4_100_000 + advertiser.id),
        zoziAuthorizationNumber: String(6_200_000 + id),
        zoziAdvLicNo: licence.number,
        licenseExpired: licence.expiresAt < Date.now(),
        falExpiryDate: dayOf(licence.expiresAt),
        falLicenseUrl: `${origin}/pages/licence/${language}/${id}`,
      }),
    },
    verificationStatus: {
      wathiq: {
        isCondtrained: deed.includes('constrained'),
        isHalt: deed.includes('halted'),
        isTestament: deed.includes('testament'),
        isPawned: deed.includes('pawned'),
      },
    },
  };
};

/** The regulator's page that a licence's QR code leads to. */
export const licencePage = route('GET', '/pages/licence/:language/:id', ({ state, params }, reply) => {
  const found = state.world.find(params.id ?? '');
  if (!found || found.type === 'plot' || !found.licence) return reply.callNotFound();
  const language = params.language === consts.EN ? 'en' : 'ar';
  const say = (en: string, ar: string) => (language === 'en' ? en : ar);
  const rows = facts([
    [say('Licence number', 'رقم الترخيص'), found.licence.number],
    [say('Advertiser', 'المعلن'), (found.advertiser.company ?? found.advertiser.name)[language]],
    [say('Listing', 'الإعلان'), found.title[language]],
    [say('Valid until', 'صالح حتى'), dayOf(found.licence.expiresAt)],
  ]);
  return page(reply, language, say('Advertising licence', 'ترخيص الإعلان'), rows);
});
