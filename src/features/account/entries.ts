import { ICONOGRAPHY } from '#/components/assets/iconography';
import type { MenuRow } from '#/components/lists/Menu';
import type { Way } from '#/domain/content/doors';
import { isUserAbsherVerified, type User } from '#/domain/people/people';
import type { useProfileCounts } from '#/features/saved/useProfileCounts';
import { trackEventName } from '#/services/analytics';
import { flags } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { strings, type TextKey } from '#/services/texts';
import { useWay } from './useWay';

type Counts = ReturnType<typeof useProfileCounts> & { bookings?: number };

/** Something that the person has, and the page that shows it. */
export type Entry = {
  title: TextKey;
  text?: TextKey;
  icon: string;
  way: Way;
  count?: keyof Counts;
  event?: [name: string, facts?: object];
};

/** The entries that the dashboard and the wallet's menu share. */
export const SHARED_ENTRIES = {
  registered: {
    title: 'userProfile.register',
    text: 'userProfile.registerSub',
    icon: ICONOGRAPHY.AUCTIONREGISTERED,
    way: ['ownAuctions', {}],
    count: 'registered',
  },
  interest: {
    title: 'userProfile.interest',
    text: 'userProfile.interestSub',
    icon: ICONOGRAPHY.SHOWNINTEREST,
    way: ['ownAuctions', { onShownInterestPage: true }],
    count: 'interest',
  },
  saved: {
    title: 'userProfile.saved',
    text: 'userProfile.savedSub',
    icon: ICONOGRAPHY.SAVEDPROPERTIES,
    way: ['saved', {}],
    count: 'saved',
  },
  activity: {
    title: 'userProfile.activity',
    text: 'userProfile.activitySub',
    icon: ICONOGRAPHY.HISTORY,
    way: ['activity', {}],
  },
  listings: {
    title: 'profileRevamp.myProperties',
    text: 'profileRevamp.managePropertiesSubheading',
    icon: ICONOGRAPHY.MYPROPERTIES,
    way: ['myListings', {}],
  },
  subUsers: {
    title: 'userProfile.addSubUser',
    text: 'userProfile.addSubUserSub',
    icon: ICONOGRAPHY.ADDUSER,
    way: ['subUsers', {}],
  },
} satisfies Record<string, Entry>;

const SAVED: Entry = {
  ...SHARED_ENTRIES.saved,
  way: ['saved', { params: { previousScreen: consts.DASHBOARD_PAGE } }],
};

/** What somebody finds on their dashboard; `canPost`: listings can be added at present. */
export function dashboardOf(user: User, canPost: boolean) {
  const entries: Entry[] = [SAVED, SHARED_ENTRIES.activity];
  if (flags.IS_AUCTION_ENABLE && isUserAbsherVerified(user))
    entries.unshift(SHARED_ENTRIES.registered, SHARED_ENTRIES.interest);
  if (canPost) entries.push(SHARED_ENTRIES.listings);
  if (canPost && user.isVerified && !user.superUserDetails) entries.push(SHARED_ENTRIES.subUsers);
  return entries;
}

/** Draws entries as rows of a `Menu`. */
export function useRows(counts: Counts) {
  const go = useWay();
  return (entries: readonly Entry[]): MenuRow[] =>
    entries.map(({ title, text, icon, way, count, event }) => ({
      id: title,
      icon,
      title: strings(title),
      text: text && strings(text),
      badge: count && counts[count],
      onPress: () => {
        if (event) trackEventName(...event);
        go(way);
      },
    }));
}
