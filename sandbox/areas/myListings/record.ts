import type { MyListing } from '#/domain/myListings/records';
import { same } from '#/services/formats';
import { listingStatus } from '#/services/names/listingStatus';
import type { Ask } from '../../server/route';
import { DAY } from '../../world/listings';
import { addressOf } from '../../world/words';
import { recordOf } from '../account/profile';
import { asSent, cardOf } from '../listings/cards';
import { listingOf } from '../posting/convert';
import type { Posting } from '../posting/posting';
import { namedIn, subUsersOf } from '../subUsers/team';
import { LIFETIME } from './seeds';

const { TAB_TYPE_ACTIVE, TAB_TYPE_UNDER_REVIEW, TAB_TYPE_REJECTED, TAB_TYPE_EXPIRED } = listingStatus;
const { TAB_TYPE_SOLD_RENTED, TAB_TYPE_SOLDID, TAB_TYPE_RENTEDID, TAB_TYPE_INCOMPLETE } = listingStatus;
const EDIT_WINDOW = 30 * 60_000;

type Reader = Pick<Ask, 'state' | 'language' | 'say' | 'origin'>;

const iso = (time: number) => new Date(time).toISOString();
const expiryOf = ({ expiresAt, createdAt }: Posting) => expiresAt ?? createdAt + LIFETIME;

export const isExpiring = (posting: Posting) =>
  posting.status === TAB_TYPE_ACTIVE && expiryOf(posting) - Date.now() < 7 * DAY;

/** The notes that the comments view shows. */
function notesOf(posting: Posting, { say }: Reader) {
  const { status, createdAt, updatedAt } = posting;
  const daysOnline = Math.max(1, Math.round((updatedAt - createdAt) / DAY));
  const daysLeft = Math.ceil((expiryOf(posting) - Date.now()) / DAY);
  const detail = say(`(days online: ${daysOnline})`, `(أيام العرض: ${daysOnline})`);
  return {
    occupiedDays: {
      [TAB_TYPE_SOLDID]: `${say('This property was sold', 'تم بيع هذا العقار')} ${detail}`,
      [TAB_TYPE_RENTEDID]: `${say('This property was rented out', 'تم تأجير هذا العقار')} ${detail}`,
    }[status],
    expiredDays: isExpiring(posting)
      ? say(`Days left: ${daysLeft}`, `الأيام المتبقية: ${daysLeft}`)
      : undefined,
    reason:
      status === TAB_TYPE_REJECTED
        ? say(
            'The photos do not show the advertised property. Replace them and send the listing again.',
            'الصور لا تطابق العقار المعلن عنه. يرجى استبدالها وإعادة إرسال الإعلان.',
          )
        : posting.comment,
  };
}

/** A posting as its advertiser's list shows it. A draft has only what its saved steps tell. */
export function myListingOf(posting: Posting, reader: Reader): MyListing {
  const { state, language, say } = reader;
  const { id, postPropertyId, status, sections, editOnWeb } = posting;
  const listing = listingOf(state, posting);
  const district =
    listing?.district ?? state.world.districts.find(each => same(each.id, sections.basic?.districtId));
  const account = state.accounts.find(each => each.id === posting.accountId);
  const subuser = account && subUsersOf(state, account).find(each => each.id === posting.subUserId);
  const { reason, ...notes } = notesOf(posting, reader);
  const record: MyListing = {
    id,
    postPropertyId,
    title: listing?.title[language] ?? say('New listing', 'إعلان جديد'),
    address: district && addressOf(district)[language],
    attributes: listing && cardOf(listing, reader).attributes,
    userPropertyFiles: sections.media?.PropertyFiles?.map(({ name }) => ({ name })) ?? [],
    createdAt: iso(posting.createdAt),
    updatedAt: iso(posting.updatedAt),
    expiredAt: status === TAB_TYPE_INCOMPLETE ? '' : iso(expiryOf(posting)),
    isExpired: status === TAB_TYPE_EXPIRED,
    isExpiringAlert: isExpiring(posting),
    ...(status === TAB_TYPE_UNDER_REVIEW && {
      serverTime: iso(Date.now()),
      disableTime: iso(posting.updatedAt + EDIT_WINDOW),
    }),
    userInfo: account && {
      fullName: say(account.fullName, account.arabicName || account.fullName),
      role: recordOf(account, reader).role,
      subuser: subuser && { id: subuser.id, fullName: namedIn(language, subuser).fullName },
    },
    general: {
      subStatusTypeId:
        status === TAB_TYPE_SOLDID || status === TAB_TYPE_RENTEDID ? TAB_TYPE_SOLD_RENTED : status,
      propertyStatusTypeId: status,
      listingReference: status === TAB_TYPE_INCOMPLETE ? '' : String(id),
      postedAs: account?.roleId,
      propertyType: listing?.kind.name[language],
      propertyFor: listing?.purpose,
      ...(listing?.rent ? { expectedRent: listing.price } : { conversionPrice: listing?.price }),
      editOnWeb,
      status: {
        isVerified: listing?.verified === true,
        reason,
        reasonDate: reason && iso(posting.updatedAt),
      },
      ...notes,
    },
  };
  return asSent(posting.model ?? {}, record);
}
