/** A push message as the app reads it. */
export type PushMessage = {
  messageId?: string;
  notification?: { title?: string; body?: string };
  /** `deepLinkUrl` is the link that a tap opens. */
  data?: Record<string, unknown>;
};

/** A campaign that the marketing service shows inside the app, or what was pressed in it. */
export type CampaignMessage = {
  action?: { navigationUrl?: string; keyValuePair?: Record<string, string> };
};

/** All that reaches the app from outside, by what happened. */
export interface Messages {
  /** A notification was tapped, the one that started the app included. */
  opened: PushMessage;
  /** A message arrived while the app was in view; the phone shows it. */
  foreground: PushMessage;
  background: PushMessage;
  /** A notification of the marketing service was tapped. */
  pushClicked: {
    data?: { payload?: { app_extra?: { moe_deeplink?: string }; gcm_webUrl?: string } };
  };
  inAppCampaignShown: CampaignMessage;
  inAppCampaignDismissed: CampaignMessage;
  inAppCampaignClicked: CampaignMessage;
  inAppCampaignCustomAction: CampaignMessage;
}
type Handlers = { [K in keyof Messages]?: (message: Messages[K]) => void };

const listeners = new Set<Handlers>();
const PRESSES: readonly (keyof Messages)[] = [
  'opened',
  'pushClicked',
  'inAppCampaignClicked',
  'inAppCampaignCustomAction',
];
/** Feeds again what was pressed before anybody listened: the tap that started the app is the first to arrive. */
const early: (() => void)[] = [];

/** Listens until the returned function is called. */
export function onMessage(handlers: Handlers) {
  listeners.add(handlers);
  for (const feedAgain of early.splice(0)) feedAgain();
  return () => {
    listeners.delete(handlers);
  };
}

/** The door through which services, and tests in their place, hand a message to the app. */
export function feedMessage<K extends keyof Messages>(kind: K, message: Messages[K]) {
  const taking = [...listeners].filter(handlers => handlers[kind]);
  if (!taking.length && PRESSES.includes(kind)) early.push(() => feedMessage(kind, message));
  for (const handlers of taking) handlers[kind]?.(message);
}

/** The notifications that a phone would have shown, newest last: off the phone they are only noted. */
export const shownNotifications: PushMessage[] = [];
