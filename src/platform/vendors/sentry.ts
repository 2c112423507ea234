import {
  captureException,
  type ErrorEvent,
  init,
  Mask,
  mobileReplayIntegration,
  reactNativeTracingIntegration,
  reactNavigationIntegration,
} from '@sentry/react-native';
import { createElement, type PropsWithChildren } from 'react';
import type { ErrorMonitoring, Properties } from './types';

/** Failures of other SDKs, which say nothing about the app. */
const NOISE = /retrieve the url|appsflyer|remoteConfig\/unknown/;

function isNoise(event: ErrorEvent, thrown: unknown) {
  const { message, isNativeError } = (thrown ?? {}) as { message?: unknown; isNativeError?: boolean };
  return (
    NOISE.test(String(message ?? '')) ||
    (thrown instanceof Error && isNativeError) ||
    NOISE.test(event.exception?.values?.[0]?.value ?? '')
  );
}

/** Redacts the fields in which the SDK keeps a request's URL. */
function redactRequest(fields: Properties | undefined, redact: (url: string) => string) {
  if (!fields) return;
  for (const name of ['url', 'http.url']) {
    if (typeof fields[name] === 'string') fields[name] = redact(fields[name]);
  }
  delete fields['http.query'];
}

/** Read by the iOS SDK only. Its own request breadcrumbs would bypass the redaction. */
const IOS_OPTIONS = { enableNetworkBreadcrumbs: false };

/** Masked texts and pictures aren't all: Android's SDK doesn't know the view of a PDF. */
export const Masked = ({ children }: PropsWithChildren) =>
  createElement(Mask, { style: { flex: 1 } }, children);

export function sentry(dsn: string): ErrorMonitoring {
  const navigation = reactNavigationIntegration();
  return {
    start: ({ environment, api, redact }) =>
      init({
        ...IOS_OPTIONS,
        dsn,
        environment,
        maxBreadcrumbs: 150,
        enableAutoSessionTracking: true,
        sessionTrackingIntervalMillis: 5000,
        attachThreads: true,
        attachStacktrace: true,
        attachViewHierarchy: true,
        enableCaptureFailedRequests: true,
        appHangTimeoutInterval: 4,
        integrations: [
          reactNativeTracingIntegration(),
          navigation,
          mobileReplayIntegration({ maskAllImages: true, maskAllVectors: true, maskAllText: true }),
        ],
        tracePropagationTargets: [api, /^\//],
        profilesSampleRate: 1,
        tracesSampleRate: 0.2,
        sampleRate: 0.2,
        replaysSessionSampleRate: 1,
        replaysOnErrorSampleRate: 1,
        ignoreErrors: ['Network request failed'],
        beforeSend(event, { originalException }) {
          if (isNoise(event, originalException)) return null;
          redactRequest(event.request as Properties | undefined, redact);
          return event;
        },
        beforeBreadcrumb(breadcrumb) {
          redactRequest(breadcrumb.data, redact);
          return breadcrumb;
        },
        beforeSendTransaction(transaction) {
          for (const span of transaction.spans ?? []) {
            span.description &&= redact(span.description);
            redactRequest(span.data, redact);
          }
          return transaction;
        },
      }),
    capture: error => captureException(error),
    traceNavigation: container => navigation.registerNavigationContainer(container),
  };
}
