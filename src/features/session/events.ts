import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import type { CodeParams, SignInParams } from './signIn';

/** What the events of the sign-in tell of its beginning; `screen` stands in where the opener named none. */
const beginning = (from: SignInParams, screen: string) => ({
  login_type: from.login_type,
  lead_type: from.lead_type,
  login_initiation_screen: from.login_initiation_screen,
  [params.SCREEN_TYPE]: from.screenType ?? screen,
  [params.REDIRECTED_FROM]: from.redirected_from ?? null,
});
const sourceOf = (from: CodeParams) => from.redirected_from ?? from.myReqData?.source ?? from.source ?? null;
const auctionOf = ({ placement, auction }: SignInParams) => ({
  placement,
  property_type: auction?.property?.propertyInfo?.propertySubType,
});

/** Reports an event of the phone page; `isOffered`: the number is the one that the phone offered. */
export function trackLogin(event: string, from: SignInParams, isOffered: boolean) {
  if (event === events.LOGIN_CONTINUE_CLICKED && from.placement !== undefined)
    trackEventName(events.AUCTION_LOGIN_CONTINUE_EVENT, auctionOf(from));
  trackEventName(event, beginning(from, consts.SCREEN_TYPE_LOGIN_DEFAULT), {
    mobile_type: isOffered ? consts.SUGGESTION : consts.MANUALLY,
    suggestion_shown: isOffered,
    none_of_above: false,
    [params.SOURCE]: sourceOf(from),
  });
}

type Entered = { OTP_type: string; suggestion_shown: boolean; failed_reason?: unknown };

/** What each event of the code page tells besides its beginning and how the code was entered. */
const ALSO: Record<string, readonly ('suggestion_shown' | 'mobile_type' | 'failed_reason' | 'source')[]> = {
  [events.VERIFY_OTP_CLICKED]: ['suggestion_shown', 'source'],
  [events.LOGIN_FAILED]: ['mobile_type', 'failed_reason'],
  [events.LOGIN_SUCCESS]: ['mobile_type', 'source'],
  [events.OTP_RESEND]: ['suggestion_shown', 'mobile_type'],
  [events.OTP_SCREEN_BACK]: ['suggestion_shown'],
};

function codeParams(event: string, from: CodeParams, { OTP_type, ...entered }: Entered) {
  const also = ALSO[event] ?? [];
  const known = { ...entered, mobile_type: consts.MANUALLY, source: sourceOf(from) };
  const isOutcome = event === events.LOGIN_FAILED || event === events.LOGIN_SUCCESS;
  const reserving = from.fromCDP ? consts.CDP_PAGE : from.isUnitReserved ? consts.UDP_PAGE : undefined;
  return {
    ...beginning(
      {
        login_type: consts.LOGIN_TYPE_DEFAULT,
        lead_type: consts.LOGIN_TYPE_DEFAULT,
        login_initiation_screen: consts.PROFILE,
        ...from,
      },
      isOutcome ? event : consts.SCREEN_TYPE_OTP_DEFAULT,
    ),
    ...(reserving && also.includes('source') && { login_initiation_screen: reserving }),
    OTP_type,
    ...Object.fromEntries(also.map(field => [field, known[field]])),
  };
}

/** Reports an event of the code page, and to auctions, the wallet and requirements the one that they know it by. */
export function trackCode(event: string, from: CodeParams, entered: Entered, isSignedIn: boolean) {
  const own = codeParams(event, from, entered);
  const wallet = { source: consts.PROFILE, login_status: isSignedIn ? consts.TRUE : consts.FALSE };
  const isAuction = from.placement !== undefined;
  const others: Record<string, [applies: unknown, event: string, told?: object][]> = {
    [events.VERIFY_OTP_CLICKED]: [
      [isAuction, events.AUCTION_OTP_CONTINUE_EVENT, { login_status: true, ...auctionOf(from) }],
      [from.isWalleCreated, events.WITHDRAW_VERIFY_OTP_CLICKED, wallet],
      [isSignedIn, events.LOGIN_SUCCESS, own],
    ],
    [events.OTP_RESEND]: [
      [true, events.SYR_RESEND_OTP],
      [from.isWalleCreated, events.WITHDRAW_RESEND_OTP_CLICKED, wallet],
      [isAuction, events.AUCTION_LOGIN_RESEND_OTP, { ...wallet, source: consts.AUCTION_BID_PLACE_LOGIN }],
    ],
    [events.LOGIN_FAILED]: [
      [
        from.isSYR,
        events.SYR_OTPVALIDATION_ERROR,
        {
          ...own,
          Error_Description: entered.failed_reason,
          source: events.HOME_BOTTOM,
          previous_screen: events.SYR_BASIC_DETAILS,
          screen_name: events.SYROTP_Screen,
          ...(from.deeplink_url && { deeplink_url: from.deeplink_url }),
        },
      ],
    ],
  };
  for (const [applies, name, told] of others[event] ?? []) if (applies) trackEventName(name, told);
  trackEventName(event, own);
}

/** Reports that a call or a chat goes on for which a guest had signed in. */
export function trackContact(from: SignInParams) {
  const { openCallDailer: isCall, is_premium } = from;
  const premium = is_premium ? { is_premium: true } : undefined;
  if (from.entityType === consts.LEAD_FEATURED_AGENT)
    trackEventName(isCall ? events.F_AGENT_CARD_CALL_REDIRECTED : events.F_AGENT_CARD_WHATSAPP_REDIRECTED, {
      login_type: from.loginType ?? consts.LOGIN_TYPE_DEFAULT,
      [params.SCREEN_TYPE]: from.screenType ?? consts.SCREEN_TYPE_OTP_DEFAULT,
    });
  if (isCall) trackEventName(events.CALL_REDIRECT, from, premium);
  else trackEventName(events.WHATSAPP_REDIRECT, premium ?? from);
}
