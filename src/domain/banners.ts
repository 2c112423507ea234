import {
  isIAMVerified,
  isKSACitizenCheck,
  isRoleVerified,
  isSubUser,
  managerIAMVerified,
  type User,
} from './people';

/** Whom a banner is for, and how it opens. */
export type BannerRules = {
  showToAll?: boolean;
  hasNonZeroActiveProperties?: boolean;
  isManagerIAMVerified?: boolean;
  isIAMVerified?: boolean;
  isRoleVerified?: boolean;
  nonKSACitizenOnly?: boolean;
  KSACitizenOnly?: boolean;
  allRoles?: number[];
  openExternalBrowser?: boolean;
  /** What events call it. */
  event_name?: string;
  /** The proportions of its picture. */
  width?: number;
  height?: number;
};

export type BannerCard = {
  uid: string;
  isActive?: boolean;
  mobileImage?: string;
  deepLink?: string;
  eventId?: string;
  ruleData?: BannerRules;
};

type Person = User | null | undefined;
type Rule = {
  name: keyof BannerRules;
  /** Who the rule speaks of; everybody when left out. */
  of?: (user: Person) => boolean;
  passes: (user: Person) => unknown;
};
const isOwnAccount = (user: Person) => !isSubUser(user);

/** The first one that is set and speaks of the person decides; when none does, the roles do. */
const RULES: Rule[] = [
  { name: 'hasNonZeroActiveProperties', passes: user => user?.activeProperties },
  { name: 'isManagerIAMVerified', of: isSubUser, passes: managerIAMVerified },
  { name: 'isIAMVerified', of: isOwnAccount, passes: isIAMVerified },
  { name: 'isRoleVerified', of: isOwnAccount, passes: isRoleVerified },
  { name: 'nonKSACitizenOnly', passes: user => !isKSACitizenCheck(user) },
  { name: 'KSACitizenOnly', passes: isKSACitizenCheck },
];

/** Whether a banner is for this person, or for a guest. */
export function BannerRuleEngine(rules: BannerRules, user: Person) {
  if (rules.showToAll) return true;
  const rule = RULES.find(({ name, of }) => rules[name] && (!of || of(user)));
  return Boolean(rule ? rule.passes(user) : rules.allRoles?.includes(Number(user?.roleId)));
}

export const getCardToBeShown = (cards: readonly BannerCard[] = [], user?: Person) =>
  cards.filter(({ isActive, ruleData = {} }) => isActive && BannerRuleEngine(ruleData, user));
