import type { Id } from '#/domain/listing/listingRecord';
import { same } from '#/services/formats';

// What managed content says, by the kind that a screen asks for.

/** Whom to call about auctions or anything else; `name` tells when. */
export type SupportContact = { type: string; heading?: string; name?: string; phoneNumber?: string };
export const supportOf = (
  contacts: readonly SupportContact[] = [],
  kind: string,
): SupportContact | undefined => contacts.find(({ type }) => type === kind);

/** A paper of the wallet, such as its terms; some have several parts. */
export type WalletPaper = { type: string; part?: Id; url: string };
export const getWalletTncUrl = (papers: readonly WalletPaper[] = [], kind: string, part = 1) =>
  papers.find(paper => paper.type === kind && same(paper.part ?? 1, part))?.url ?? '';

/** A banner's picture, which may differ by city. */
export type CityPictures = {
  width?: number;
  height?: number;
  image?: string;
  cities?: readonly { cityId: Id; image: string }[];
};
export const getCityBannerImage = ({ image = '', cities = [] }: CityPictures = {}, city?: Id) =>
  cities.find(({ cityId }) => same(cityId, city))?.image ?? image;
