import { auctionLiteBody, muhakatatLiteBody, projectLiteBody } from '#/domain/shortForms/bodies';
import {
  postAuctionLiteValidations,
  postMuhakatatLiteValidation,
  postProjectLiteValidation,
} from '#/domain/shortForms/rules';
import { AUCTION, MUHAKATAT, PROJECT, type ProductName } from '#/domain/shortForms/values';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { submitAuctionLite, submitMuhakatatLite, submitProjectLite } from './state/requests';

/** The analytics values of a post. An auction names its city `City`, the others `city`. */
export type PostFacts = {
  Product_name?: string;
  Property_type?: string;
  Purpose?: string;
  Ownership?: string;
  Photos_uploaded?: boolean;
  City?: string;
  city?: string;
  District?: string;
  youtube?: boolean;
};

/** What a form hands to the success page. */
export type Posted = { _id?: string | number; productName: ProductName; params: PostFacts };

/** What differs between the three short forms, apart from their fields. */
export const PRODUCTS = {
  [AUCTION]: {
    route: routes.ADD_AN_AUCTION,
    title: 'postAuctionLite.title',
    subtitle: 'postAuctionLite.subtitle',
    schema: postAuctionLiteValidations,
    request: submitAuctionLite.type,
    toBody: auctionLiteBody,
    postedEvent: events.AUCTION_SUCCESSFULLY_POSTED,
    cityFact: 'City',
    ownFacts: [],
    another: 'postAuctionLite.createreq',
  },
  [PROJECT]: {
    route: routes.POST_PROJECT_LITE,
    title: 'lite.postProject.title',
    subtitle: 'lite.postProject.subtitle',
    schema: postProjectLiteValidation,
    request: submitProjectLite.type,
    toBody: projectLiteBody,
    postedEvent: events.PROJECT_SUCCESSFULLY_POSTED,
    cityFact: 'city',
    ownFacts: ['Property_type', 'Purpose'],
    another: 'lite.postProject.postAnotherProject',
  },
  [MUHAKATAT]: {
    route: routes.POST_MUHAKATAT_LITE,
    title: 'lite.postMuhakatat.title',
    subtitle: 'lite.postMuhakatat.subtitle',
    schema: postMuhakatatLiteValidation,
    request: submitMuhakatatLite.type,
    toBody: muhakatatLiteBody,
    postedEvent: events.MUHAKATAT_SUCCESSFULLY_POSTED,
    cityFact: 'city',
    ownFacts: ['Property_type'],
    another: 'lite.postMuhakatat.postAnotherProperty',
  },
} as const;

/** The properties of a product's "successfully posted" event. */
export function postedEventOf(productName: ProductName, facts: PostFacts = {}) {
  const { cityFact, ownFacts } = PRODUCTS[productName];
  const { Product_name, Ownership, Photos_uploaded, District, youtube } = facts;
  const own = Object.fromEntries(ownFacts.map(name => [name, facts[name]]));
  return { Product_name, ...own, Ownership, Photos_uploaded, City: facts[cityFact], District, youtube };
}
