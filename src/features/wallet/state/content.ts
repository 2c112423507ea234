import { type SupportContact, supportNumber, supportOf, type WalletPaper } from '#/domain/content/content';
import type { Body } from '#/features/listings/state/detail/actions';
import type { Problem } from '#/features/listings/state/lists';
import { isRTL } from '#/platform/direction';
import { WALLET_WORKING_STRAPI_URL } from '#/services/endpoints/wallet';
import {
  WALLET_CONTACT_US_URL,
  WALLET_FAQ_STRAPI_URL,
  WALLET_HELP_SUPPORT_URL,
  WALLET_TNC_URL,
} from '#/services/endpoints/walletHelp';
import { consts } from '#/services/names/consts';
import { type AppState, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

/** The first entry has the contact text and the support number. */
type Contact = Body<{ entity_exfield1?: string; entity_exfield2?: string }[]>;
type Terms = Body<WalletPaper[]>;
type Help = Body<SupportContact[]>;
type HowItWorks = Body<{ video?: string; pdf?: string; auctiontnc?: string }>;
/** The answer is one text, or several lines. */
export type Question = { title?: string; answer?: string; points?: readonly string[] };
export type Questions = Body<{ entity_value?: readonly Question[] }>;

type ContentState = {
  isFetching?: boolean;
  walletAuctionInfo?: Contact;
  walletTnCInfo?: Terms;
  walletTnCSuccess?: boolean;
  walletTnCFail?: boolean;
  walletHelpInfo?: Help;
  /** The language in which `walletHelpInfo` arrived. */
  dataLanguage?: string;
  walletWorkInfo?: HowItWorks;
  walletFaQInfo?: Questions | null;
};

/** The wallet's content; the payout account adds its own fields. */
export interface WalletAuctionState extends ContentState {}

declare module '#/state/actions' {
  interface AppActions {
    WALLET_AUCTION_CONTACT_REQUEST: undefined;
    WALLET_AUCTION_CONTACT_SUCCESS: { WalletAuctionInfo: Contact };
    WALLET_AUCTION_CONTACT_ERROR: Problem;
    WALLET_TNC_REQUEST: undefined;
    WALLET_TNC_SUCCESS: { walletTnCInfo: Terms };
    WALLET_TNC_ERROR: Problem;
    WALLET_HELP_REQUEST: undefined;
    WALLET_HELP_SUCCESS: { walletHelpInfo: Help };
    WALLET_HELP_ERROR: Problem;
    WALLET_WORKS_REQUEST: undefined;
    WALLET_WORKS_SUCCESS: { walletWorkInfo: HowItWorks };
    WALLET_WORKS_ERROR: Problem;
    WALLET_FAQ_REQUEST: undefined;
    WALLET_FAQ_SUCCESS: { walletFaQInfo: Questions };
    WALLET_FAQ_ERROR: Problem;
    WALLET_FAQ_RESET: undefined;
  }
  interface AppState {
    WalletAuctionReducer: WalletAuctionState;
  }
}

export const WalletAuctionContact = plainAction('WALLET_AUCTION_CONTACT_REQUEST');
export const walletTNC = plainAction('WALLET_TNC_REQUEST');
export const walletHelpSupport = plainAction('WALLET_HELP_REQUEST');
export const walletWorks = plainAction('WALLET_WORKS_REQUEST');
export const walletFaQ = plainAction('WALLET_FAQ_REQUEST');
export const walletResetFaQ = plainAction('WALLET_FAQ_RESET');

const kept = { busy: 'isFetching', keep: true } as const;

const language = () => (isRTL() ? consts.AR : consts.EN);
const help = outcome('WALLET_HELP', { ...kept, data: 'walletHelpInfo' });

export const walletContentReducer = slice({} as WalletAuctionState, {
  ...outcome('WALLET_AUCTION_CONTACT', {
    ...kept,
    data: 'walletAuctionInfo',
    from: 'WalletAuctionInfo',
  }),
  ...outcome('WALLET_TNC', { ...kept, ok: 'walletTnCSuccess', fail: 'walletTnCFail', data: 'walletTnCInfo' }),
  ...outcome('WALLET_WORKS', { ...kept, data: 'walletWorkInfo' }),
  ...outcome('WALLET_FAQ', { ...kept, data: 'walletFaQInfo' }),
  ...help,
  WALLET_HELP_SUCCESS: payload => ({ ...help.WALLET_HELP_SUCCESS(payload), dataLanguage: language() }),
  WALLET_FAQ_RESET: () => ({ walletFaQInfo: null }),
});

export const selectWalletContent = (state: AppState): ContentState => state.WalletAuctionReducer;

/** The support number that the wallet's sheets show. */
export function selectContactNumber(state: AppState) {
  const { walletAuctionInfo } = selectWalletContent(state);
  return walletAuctionInfo?.status ? walletAuctionInfo.data?.[0]?.entity_exfield2 : undefined;
}

/** The auctions' support line. Its texts count only when the server agreed and sent them in the app's language. */
export function supportLine({ walletHelpInfo, dataLanguage = consts.AR }: ContentState) {
  const entry = supportOf(walletHelpInfo?.data, consts.AUCTION);
  const texts = walletHelpInfo?.status && dataLanguage === language() ? entry : undefined;
  const enquires = supportNumber(walletHelpInfo?.data, consts.AUCTION);
  return { enquires, enquiryHeading: texts?.heading, enquiryTime: texts?.name };
}

export const walletContentSaga = watch({
  every: {
    WALLET_AUCTION_CONTACT_REQUEST: request({
      on: 'WALLET_AUCTION_CONTACT_REQUEST',
      headers: 'plain',
      send: api => api.get<Contact>(WALLET_CONTACT_US_URL),
      success: WalletAuctionInfo => ({
        type: 'WALLET_AUCTION_CONTACT_SUCCESS',
        payload: { WalletAuctionInfo },
      }),
      error: 'WALLET_AUCTION_CONTACT_ERROR',
    }),
    WALLET_TNC_REQUEST: request({
      on: 'WALLET_TNC_REQUEST',
      headers: 'plain',
      send: api => api.get<Terms>(WALLET_TNC_URL),
      list: 'data',
      success: walletTnCInfo => ({ type: 'WALLET_TNC_SUCCESS', payload: { walletTnCInfo } }),
      error: 'WALLET_TNC_ERROR',
    }),
    WALLET_HELP_REQUEST: request({
      on: 'WALLET_HELP_REQUEST',
      headers: 'plain',
      send: api => api.get<Help>(WALLET_HELP_SUPPORT_URL),
      list: 'data',
      success: walletHelpInfo => ({ type: 'WALLET_HELP_SUCCESS', payload: { walletHelpInfo } }),
      error: 'WALLET_HELP_ERROR',
    }),
    WALLET_WORKS_REQUEST: request({
      on: 'WALLET_WORKS_REQUEST',
      headers: 'plain',
      send: api => api.content<HowItWorks>(WALLET_WORKING_STRAPI_URL),
      success: walletWorkInfo => ({ type: 'WALLET_WORKS_SUCCESS', payload: { walletWorkInfo } }),
      error: 'WALLET_WORKS_ERROR',
    }),
    WALLET_FAQ_REQUEST: request({
      on: 'WALLET_FAQ_REQUEST',
      headers: 'plain',
      send: api => api.content<Questions>(WALLET_FAQ_STRAPI_URL),
      success: walletFaQInfo => ({ type: 'WALLET_FAQ_SUCCESS', payload: { walletFaQInfo } }),
      error: 'WALLET_FAQ_ERROR',
    }),
  },
});
