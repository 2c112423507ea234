import { onUncaught } from '#/platform/uncaught';
import { uuid } from '#/platform/uuid';
import { environment } from './address';
import { version } from './headers';
import { recentLog } from './log';
import { consts } from './names/consts';
import { post } from './outside';

/** Failures that say nothing about the app. */
const IGNORED = /Network request failed|retrieve the url|appsflyer|remoteConfig\/unknown/;
/** Known troubles of the platform that must not end the app. */
const HARMLESS = /NativeAnimatedNodesManager|SIGABRT|NativeRunnable/;
/** One error in five is enough to see them all. */
const SAMPLE = 0.2;
const STEPS = 150;

/** The address of error monitoring, `https://KEY@HOST/PROJECT`; without it nothing is sent. */
const [, key, host, project] =
  /^https:\/\/(\w+)@([^/]+)\/(\w+)$/.exec(process.env.EXPO_PUBLIC_MONITORING ?? '') ?? [];

let facts: Record<string, string> = {};
/** What the next reports say of the person and the build. */
export const noteFacts = (now: Record<string, string>) => {
  facts = now;
};

const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error ?? ''));

/** Reports a caught error, in production only. */
export function recordErrorToSentry(error: unknown) {
  if (!error || !host || environment() !== 'PROD' || IGNORED.test(messageOf(error)) || Math.random() > SAMPLE)
    return;
  const event_id = uuid().replaceAll('-', '');
  const report = {
    event_id,
    timestamp: Date.now() / 1000,
    platform: 'javascript',
    environment: environment(),
    release: `${consts.SELVAR_LOWERCASE}@${version}`,
    user: { id: consts.SELVAR },
    tags: facts,
    exception: { values: [{ type: error instanceof Error ? error.name : 'Error', value: messageOf(error) }] },
    extra: { stack: error instanceof Error ? error.stack : undefined },
    breadcrumbs: recentLog()
      .slice(-STEPS)
      // What a request asked for may name a person.
      .map(line => ({ message: line.replace(/\?.*/, '') })),
  };
  const parts = [{ event_id, sent_at: new Date().toISOString() }, { type: 'event' }, report];
  post(
    `https://${host}/api/${project}/envelope/?sentry_version=7&sentry_key=${key}`,
    parts.map(part => JSON.stringify(part)).join('\n'),
    'text/plain',
  );
}

/** From now on errors that nobody caught are reported too, and the harmless ones go no further. */
export const startMonitoring = () =>
  onUncaught(error => {
    if (HARMLESS.test(messageOf(error))) return false;
    recordErrorToSentry(error);
    return true;
  });
