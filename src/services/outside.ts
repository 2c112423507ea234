import { uuid } from '#/platform/uuid';
import { vendors } from '#/platform/vendors';
import type { Service } from '#/platform/vendors/types';
import { JOURNIFY_BASE_URL } from './endpoints/outside';
import { customLogger } from './log';
import type { EventParams } from './names/params';

/** Wraps every call, so that an SDK that throws or rejects stops neither its caller nor the other services. */
function isolated<T extends object>(service: T | undefined) {
  if (!service) return undefined;
  const calls = Object.entries(service).map(([name, call]) => [
    name,
    async (...values: unknown[]) => {
      try {
        await call(...values);
      } catch (error) {
        customLogger(name, error);
      }
    },
  ]);
  return Object.fromEntries(calls) as T;
}

/** The third-party services of this build; see `platform/vendors.native.ts`. */
export const services = {
  appAnalytics: isolated(vendors.appAnalytics),
  productAnalytics: isolated(vendors.productAnalytics),
  attribution: isolated(vendors.attribution),
  recording: isolated(vendors.recording),
  heatmaps: isolated(vendors.heatmaps),
  inAppMessages: isolated(vendors.inAppMessages),
  crashReporting: isolated(vendors.crashReporting),
  errorMonitoring: isolated(vendors.errorMonitoring),
  /** MoEngage licenses its SDK to customers only. A build that has it puts its adapter here. */
  marketing: undefined as Service | undefined,
};

/** Sends one event of a signed-in user to the event-tracking API. A failure is logged and not retried. */
export async function postEvent(
  event: string,
  properties: EventParams,
  { id, encryptedPhoneNumber }: { id?: number | string; encryptedPhoneNumber?: string },
) {
  const writeKey = process.env.EXPO_PUBLIC_EVENT_KEY;
  if (!writeKey) return;
  try {
    await fetch(JOURNIFY_BASE_URL, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({
        messageId: uuid(),
        timestamp: new Date().toISOString(),
        userId: id === undefined ? undefined : String(id),
        event,
        properties,
        traits: { user_mobile: encryptedPhoneNumber },
        writeKey,
      }),
    });
  } catch (error) {
    customLogger('error', error);
  }
}
