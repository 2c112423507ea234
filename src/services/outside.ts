import { device } from '#/platform/device';
import { uuid } from '#/platform/uuid';
import { JOURNIFY_BASE_URL } from './endpoints/outside';
import { customLogger } from './log';
import type { EventParams } from './names/params';

/** What an outside service is told; each takes of it what it understands. */
export type Service = {
  start?: () => void;
  event?: (name: string, properties?: EventParams) => void;
  screen?: (name: string) => void;
  /** Who uses the app; null once they have signed out. */
  person?: (id: string | null, properties?: EventParams) => void;
  pushToken?: (token: string) => void;
  /** The data of a push message that arrived or was tapped. */
  pushData?: (data: EventParams) => void;
};

/** Sends in the background: nobody waits, a failure is only noted. */
export async function post(address: string, body: string, type = 'application/json') {
  try {
    await fetch(address, { method: 'POST', headers: { 'Content-Type': type }, body });
  } catch (error) {
    customLogger('error', error);
  }
}

/** Product analytics over its HTTP interface; a guest is known by the device. */
function productAnalytics(address: string, token: string): Service {
  let person: string | null = null;
  return {
    async event(event, properties) {
      const id = await device.id();
      const whose = { $device_id: id, $user_id: person, distinct_id: person ?? `$device:${id}` };
      const own = { token, time: Date.now(), $insert_id: uuid() };
      post(`${address}/track`, JSON.stringify([{ event, properties: { ...properties, ...whose, ...own } }]));
    },
    person(id, properties) {
      if (id === person) return;
      person = id;
      if (id)
        post(`${address}/engage`, JSON.stringify([{ $token: token, $distinct_id: id, $set: properties }]));
    },
  };
}

/** Build settings; without them nothing is sent. */
const settings = {
  productAnalytics: process.env.EXPO_PUBLIC_PRODUCT_ANALYTICS,
  productAnalyticsToken: process.env.EXPO_PUBLIC_PRODUCT_ANALYTICS_TOKEN,
  eventKey: process.env.EXPO_PUBLIC_EVENT_KEY,
};

/**
 * The services of this build. Marketing, attribution, app analytics and session recording speak only through
 * their makers' libraries: a build that includes one sets it here before the app starts.
 */
export const services: {
  [name in 'productAnalytics' | 'marketing' | 'attribution' | 'appAnalytics' | 'recording']?: Service;
} = {
  productAnalytics:
    settings.productAnalytics && settings.productAnalyticsToken
      ? productAnalytics(settings.productAnalytics, settings.productAnalyticsToken)
      : undefined,
};

/** Sends one event of a signed-in person to the event-tracking interface. */
export const postEvent = (
  event: string,
  properties: EventParams,
  { id, encryptedPhoneNumber }: { id?: number | string; encryptedPhoneNumber?: string },
) =>
  post(
    JOURNIFY_BASE_URL,
    JSON.stringify({
      messageId: uuid(),
      timestamp: new Date().toISOString(),
      userId: id === undefined ? undefined : String(id),
      event,
      properties,
      traits: { user_mobile: encryptedPhoneNumber },
      writeKey: settings.eventKey,
    }),
  );
