import type { Id } from '#/domain/listing/listingRecord';
import { fieldOf, reportMissing } from '#/services/names/fields';

// What managed content says, by the kind that a screen asks for. Nobody has confirmed which field of an entry has it.

type Entry = { entity_name?: string };
function ofKind<E extends Entry>(entries: readonly E[], kind: string) {
  const found = entries.filter(({ entity_name }) => entity_name === kind);
  if (entries.length && !found.length) reportMissing(`${kind} in the managed content`);
  return found;
}

/** Whom to call about auctions or anything else; `name` tells when. */
export type SupportContact = Entry & { heading?: string; name?: string };
export const supportOf = (contacts: readonly SupportContact[] = [], kind: string) =>
  ofKind(contacts, kind)[0];
const NUMBER = ['number', 'entity_exfield2', 'entity_exfield1'];
export const supportNumber = (contacts: readonly SupportContact[] = [], kind: string) =>
  fieldOf(supportOf(contacts, kind), NUMBER, `support number (${kind})`)?.toString();

/** A paper of the wallet, such as its terms; some have several parts. */
export type WalletPaper = Entry;
const ADDRESS = ['entity_exfield1', 'entity_value'];
export const getWalletTncUrl = (papers: readonly WalletPaper[] = [], kind: string, part = 1) =>
  String(fieldOf(ofKind(papers, kind)[part - 1], ADDRESS, `wallet paper (${kind})`) ?? '');

/** A banner's pictures: `image`, and by their ids those of cities that have their own. */
export type CityPictures = { width?: number; height?: number; image?: string; [cityId: string]: unknown };
export const getCityBannerImage = (pictures: CityPictures = {}, city: Id = '') =>
  String(fieldOf(pictures, [String(city), 'image'], 'picture of a banner') ?? '');
