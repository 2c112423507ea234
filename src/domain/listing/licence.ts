import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { DetailRecord } from './detailRecord';

const ROLES: Partial<Record<number, 'broker' | 'owner' | 'developer'>> = {
  [consts.PROPERTY_ADD_BY_BROKER]: 'broker',
  [consts.PROPERTY_ADD_BY_OWNER]: 'owner',
  [consts.PROPERTY_ADD_BY_DEVELOPER]: 'developer',
};

/** Whether the advertising licence has a page to link to, and so a QR code. */
export const hasLicencePage = ({ propertyOwner }: Pick<DetailRecord, 'propertyOwner'>) =>
  /^https?:\/\//i.test(propertyOwner?.falLicenseUrl ?? '');

export type Manager = 'marketplace' | 'broker' | 'owner' | 'developer';

/**
 * Who manages a listing, for its licence block. Undefined when the block doesn't show: abroad, without a known
 * manager, or without a name or a number. Projects and plans (`isWhole`) carry the code in `projectInfo`.
 */
export function managerOf(record: DetailRecord, isWhole = false): Manager | undefined {
  const { name, postedAs, zoziAdvertiserNumber, zoziAuthorizationNumber } = record.propertyOwner ?? {};
  if (same(record.propertyRegionId, consts.INTERNATIONAL_REGION)) return undefined;
  if (!name && !zoziAdvertiserNumber && !zoziAuthorizationNumber) return undefined;
  const code = isWhole ? record.projectInfo?.managedById : record.managedById;
  if (same(code, consts.SELVAR_MANAGED_PROPERTY)) return 'marketplace';
  return same(code, consts.BROKER_MANAGED_PROPERTY)
    ? ROLES[Number.parseInt(String(postedAs), 10)]
    : undefined;
}
