import { auction as arAuction } from './ar/auction';
import { common as arCommon } from './ar/common';
import { eWallet as arEWallet } from './ar/eWallet';
import { iamVerification as arIamVerification } from './ar/iamVerification';
import { lite as arLite } from './ar/lite';
import { postProperty as arPostProperty } from './ar/postProperty';
import { profile as arProfile } from './ar/profile';
import { property as arProperty } from './ar/property';
import { strapiConstants as arStrapiConstants } from './ar/strapiConstants';
import { auction } from './en/auction';
import { common } from './en/common';
import { eWallet } from './en/eWallet';
import { iamVerification } from './en/iamVerification';
import { lite } from './en/lite';
import { postProperty } from './en/postProperty';
import { profile } from './en/profile';
import { property } from './en/property';
import { strapiConstants } from './en/strapiConstants';

/** The content service's name of each section, in the order in which they are asked for and joined. */
export const SECTIONS = [
  'auction',
  'common',
  'eWallet',
  'lite',
  'postProperty',
  'profile',
  'property',
  'strapiConstants',
  'iamVerification',
] as const;

// A section adds no level to a key: all groups stand side by side, a later one replaces its namesake.
const en = {
  ...iamVerification,
  ...profile,
  ...auction,
  ...common,
  ...eWallet,
  ...lite,
  ...postProperty,
  ...property,
  ...strapiConstants,
};
export type Texts = typeof en;

/** The texts in force, by language. What the content service delivers is merged into them. */
export const translationGetters: { en: Texts; ar: Texts } = {
  en,
  ar: {
    ...arIamVerification,
    ...arProfile,
    ...arAuction,
    ...arCommon,
    ...arEWallet,
    ...arLite,
    ...arPostProperty,
    ...arProperty,
    ...arStrapiConstants,
  },
};
