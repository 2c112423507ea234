import type {
  Assignment,
  ListingFilter,
  ListingQuery,
  StatusChange,
  SubUserQuery,
} from '#/domain/myListings/records';
import {
  GET_EXPIRED_COUNT,
  MARK_PROPERTY_AS_OCCUPIED,
  MY_POSTED_PROPERTIES_LIST,
  MY_POSTED_PROPERTIES_LIST_COUNT,
  POST_PROPERTY_ACTIVATE_DEACTIVATE,
  POST_PROPERTY_ASSIGN_SUBUSER,
  POST_PROPERTY_SUBUSER_LIST,
  STATUS_LISTING_PROPERTY,
} from '#/services/endpoints/myListings';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { listingStatus } from '#/services/names/listingStatus';
import { type Ask, ok, refuse, route, type State } from '../../server/route';
import { sendToReview } from '../posting/drafts';
import type { Posting } from '../posting/posting';
import { authorOf, ownPosting, setStatus } from '../posting/postings';
import { type Account, ownSession, sessionOf } from '../session/accounts';
import { namedIn, subUsersOf } from '../subUsers/team';
import { isExpiring, myListingOf } from './record';
import { LIFETIME } from './seeds';

const { TAB_TYPE_ALL, TAB_TYPE_ACTIVE, TAB_TYPE_INACTIVE, TAB_TYPE_REJECTED, TAB_TYPE_EXPIRED } =
  listingStatus;

const TABS: [status: number, en: string, ar: string][] = [
  [TAB_TYPE_ALL, 'All', 'الكل'],
  [TAB_TYPE_ACTIVE, 'Active', 'نشط'],
  [listingStatus.TAB_TYPE_UNDER_REVIEW, 'Under review', 'قيد المراجعة'],
  [TAB_TYPE_REJECTED, 'Rejected', 'مرفوض'],
  [TAB_TYPE_INACTIVE, 'Inactive', 'غير نشط'],
  [listingStatus.TAB_TYPE_INCOMPLETE, 'Draft', 'مسودة'],
  [listingStatus.TAB_TYPE_SOLDID, 'Sold', 'مباع'],
  [listingStatus.TAB_TYPE_RENTEDID, 'Rented', 'مؤجر'],
  [TAB_TYPE_EXPIRED, 'Expired', 'منتهي الصلاحية'],
];

/** An account's own postings and, for a sub-user, those that the company assigned to them. Newest first. */
function postingsOf(state: State, account: Account) {
  const author = authorOf(state, account);
  return state.postings
    .filter(
      ({ accountId, subUserId }) =>
        accountId === account.id || (accountId === author.accountId && subUserId === author.subUserId),
    )
    .sort((a, b) => b.createdAt - a.createdAt);
}

function matching(ask: Ask<ListingFilter>, status: number = TAB_TYPE_ALL) {
  const { subUserIds = [], isVerified } = ask.body;
  return postingsOf(ask.state, ownSession(ask).account).filter(
    posting =>
      (status === TAB_TYPE_ALL || posting.status === status) &&
      (!subUserIds.length || subUserIds.some(id => same(id, posting.subUserId))) &&
      (!isVerified || posting.isVerified),
  );
}

/** Other lists send ten at a time. The app can't know how many come here, so it must not rely on ten. */
const PAGE_SIZE = 15;

const isOnline = ({ status }: Posting) => status === TAB_TYPE_ACTIVE || status === TAB_TYPE_EXPIRED;

function putOnline(state: State, posting: Posting) {
  Object.assign(posting, { expiresAt: Date.now() + LIFETIME, comment: undefined });
  setStatus(state, posting, TAB_TYPE_ACTIVE);
}

type Speaker = Pick<Ask, 'say'>;
const outdated = ({ say }: Speaker) =>
  refuse(say('The status of this listing has changed.', 'تغيّرت حالة هذا الإعلان.'));
const unlicensed = ({ say }: Speaker) =>
  say('The advertising licence of this listing has ended.', 'انتهى ترخيص هذا الإعلان.');

export const myListings = [
  route<ListingQuery>('POST', MY_POSTED_PROPERTIES_LIST, ask => {
    const { page = 0, statusTypeId } = ask.body;
    const all = matching(ask, statusTypeId);
    const start = page * PAGE_SIZE;
    // The second page repeats a listing, as happens when somebody posts a new one between the requests.
    const repeated = page === 1 && all.length > start ? 1 : 0;
    return ok({
      properties: all.slice(start - repeated, start + PAGE_SIZE).map(each => myListingOf(each, ask)),
    });
  }),

  route<ListingFilter>('POST', MY_POSTED_PROPERTIES_LIST_COUNT, ask =>
    ok(
      TABS.map(([statusTypeId, en, ar]) => ({
        statusTypeId,
        statusType: ask.say(en, ar),
        count: matching(ask, statusTypeId).length,
      })),
    ),
  ),

  route('POST', GET_EXPIRED_COUNT, ask => {
    const account = sessionOf(ask)?.account;
    return ok({ count: account ? postingsOf(ask.state, account).filter(isExpiring).length : 0 });
  }),

  route<SubUserQuery>('POST', POST_PROPERTY_SUBUSER_LIST, ask => {
    const { page = 0, pageSize = 10, keyword = '' } = ask.body;
    const { account } = ownSession(ask);
    const postings = postingsOf(ask.state, account);
    const rows = subUsersOf(ask.state, account)
      .map(member => namedIn(ask.language, member))
      .filter(({ fullName }) => fullName.toLowerCase().includes(keyword.toLowerCase()))
      .slice(page * pageSize, (page + 1) * pageSize)
      .map(({ id, fullName }) => ({
        id,
        fullName,
        count: postings.filter(each => each.subUserId === id).length,
      }));
    return ok({ rows });
  }),

  route<Assignment>('POST', POST_PROPERTY_ASSIGN_SUBUSER, ask => {
    const { subuserId, propertyId } = ask.body;
    const { account } = ownSession(ask);
    const posting = ownPosting(ask, propertyId);
    const subUser = subUsersOf(ask.state, account).find(({ id }) => same(id, subuserId));
    if (posting.accountId !== account.id || !(subUser || same(subuserId, account.id)))
      return refuse(ask.say('This person is not your sub-user.', 'هذا الشخص ليس من مستخدميك الفرعيين.'));
    posting.subUserId = subUser?.id;
    return ok();
  }),

  route<StatusChange>('POST', POST_PROPERTY_ACTIVATE_DEACTIVATE, ask => {
    const { state, body, say } = ask;
    const posting = ownPosting(ask, body.propertyId);
    const done = (message: string) => ok(undefined, message);
    if (body.action === 'deactivate') {
      if (!isOnline(posting)) return outdated(ask);
      if (!body.reasonId) return refuse(say('Choose a reason.', 'يرجى اختيار السبب.'));
      posting.comment = body.reason || undefined;
      setStatus(state, posting, TAB_TYPE_INACTIVE);
      return done(say('Listing deactivated', 'تم إيقاف الإعلان'));
    }
    if (posting.isUnlicensed) return refuse(unlicensed(ask));
    if (posting.status === TAB_TYPE_REJECTED) {
      sendToReview(state, posting);
      return done(say('Listing sent for review', 'تم إرسال الإعلان للمراجعة'));
    }
    if (posting.status !== TAB_TYPE_INACTIVE) return outdated(ask);
    putOnline(state, posting);
    return done(say('Listing activated', 'تم تفعيل الإعلان'));
  }),

  route<{ id: string }>('POST', MARK_PROPERTY_AS_OCCUPIED, ask => {
    const posting = ownPosting(ask, ask.body.id);
    if (!isOnline(posting)) return outdated(ask);
    const isSale = same(posting.sections.basic?.listingTypeId, consts.PP_SALE_ID);
    setStatus(ask.state, posting, isSale ? listingStatus.TAB_TYPE_SOLDID : listingStatus.TAB_TYPE_RENTEDID);
    return ok();
  }),

  route('PUT', `${STATUS_LISTING_PROPERTY}:id/refresh`, ask => {
    const posting = ownPosting(ask, ask.params.id);
    if (!isOnline(posting)) return outdated(ask);
    if (posting.isUnlicensed) return refuse(unlicensed(ask), { isExpired: true });
    putOnline(ask.state, posting);
    return ok(
      { isExpired: false },
      ask.say('It stays online for another 90 days.', 'سيبقى الإعلان منشورًا 90 يومًا أخرى.'),
    );
  }),
];
