import type { PushMessage } from '../messageFeed';

export type Properties = Record<string, unknown>;

/** An analytics, attribution or recording service; each implements the calls that it supports. */
export type Service = {
  start?: () => unknown;
  event?: (name: string, properties?: Properties) => unknown;
  screen?: (name: string) => unknown;
  /** Leaves the screen out of the recording, or takes it in again. */
  hide?: (isHidden: boolean) => unknown;
  /** Identifies the user; the id is null for a guest. */
  person?: (id: string | null, properties?: Properties) => unknown;
  /** Forgets the user who signed out. */
  signOut?: () => unknown;
  pushToken?: (token: string) => unknown;
  /** The data of a push message that arrived or was tapped. */
  pushData?: (data: Properties) => unknown;
};

export type CrashReporting = {
  start: (options: { isEnabled: boolean; userId: string }) => unknown;
  log: (line: string) => unknown;
  setAttributes: (attributes: Record<string, string>) => unknown;
};

export type ErrorMonitoring = {
  start: (options: {
    environment: string;
    /** The server whose requests carry tracing headers. */
    api: string;
    /** Takes what must not leave the phone out of a URL. */
    redact: (url: string) => string;
  }) => unknown;
  capture: (error: unknown) => unknown;
  traceNavigation: (container: unknown) => unknown;
};

export type Push = {
  token: () => Promise<string>;
  /** Apple's own token for this device; null on Android. */
  apnsToken: () => Promise<string | null>;
  listen: (handlers: Record<'foreground' | 'background', (message: PushMessage) => void>) => void;
};

/** The third-party services of a build. One whose setting is missing is undefined. */
export type Vendors = {
  push?: Push;
  /** Fetches and activates the remote configuration, and returns all its values. */
  fetchRemoteConfig?: () => Promise<Record<string, string>>;
  inAppMessages?: Service;
  appAnalytics?: Service;
  productAnalytics?: Service;
  attribution?: Service;
  recording?: Service;
  heatmaps?: Service;
  crashReporting?: CrashReporting;
  errorMonitoring?: ErrorMonitoring;
};
