import { useIsFocused } from '@react-navigation/native';
import { createContext, type ReactNode, use, useLayoutEffect } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Contained } from '#/components/pages/Contained';
import type { EmbeddedPageProps } from '#/components/pages/EmbeddedPage';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { tone } from '#/components/theme/colors';
import { Covered } from '#/platform/covered';
import { Layer } from '#/platform/Layer';
import { Masked } from '#/platform/vendors';
import { hideFromRecordings } from '#/services/analytics';
import type { ParamsOf, RouteName } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { Screen, Screens } from '#/services/screens';
import { hold, type Page } from '#/services/stack';
import { strings } from '#/services/texts';
import { screens } from '../features';
import { Arrival } from './Arrival';
import { OfSubject } from './OfSubject';
import { useIsSwiped } from './useIsSwiped';
import { useLatePages } from './useLatePages';

type Props<R extends RouteName> = { route: { name: R; params?: Partial<ParamsOf<R>> } };

/** The component of every route: its screen from the first script, or else from the late pages. */
export function RoutePage<R extends RouteName>({ route }: Props<R>) {
  return (
    <>
      {route.name in screens ? <TablePage table={screens} route={route} /> : <LatePage route={route} />}
      <Arrival />
    </>
  );
}

function TablePage<R extends RouteName>({ table, route }: Props<R> & { table: Screens }) {
  const find: (() => Screen<R>) | undefined = table[route.name];
  const Page = find?.();
  return Page ? <Page route={route} /> : null;
}

type WayBack = Partial<Pick<EmbeddedPageProps, 'wayBack'>>;

export const embeddedPage = ({ name, wayBack }: EmbeddedPageProps) => (
  <LatePage route={{ name }} wayBack={wayBack} />
);

function LatePage<R extends RouteName>({ route, wayBack }: Props<R> & WayBack) {
  const { late, hasFailed, retry } = useLatePages();
  if (late) {
    const page = <TablePage table={late.latePages} route={route} />;
    return route.name in late.recordedPages ? page : <Unrecorded>{page}</Unrecorded>;
  }
  if (hasFailed) return <FailedPage onRetry={retry} wayBack={wayBack} />;
  return <LoadingPage />;
}

/** Keeps its page out of session recordings. */
function Unrecorded({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused();
  const isSwiped = useIsSwiped();
  const isSeen = isFocused || isSwiped;
  useLayoutEffect(() => (isSeen ? hideFromRecordings() : undefined), [isSeen]);
  return <Masked>{children}</Masked>;
}

export const LoadingPage = () => (
  <ActivityIndicator aria-label={strings('app.loading')} color={tone.accent} style={styles.loader} />
);

export function FailedPage({ onRetry, wayBack }: { onRetry: () => void } & WayBack) {
  const navigation = useAppNavigation();
  const retry = { text: strings('app.retry'), onPress: onRetry };
  const back = wayBack ?? { text: strings('app.back'), onPress: () => navigation.goBack() };
  return (
    <OutcomePage
      tone="problem"
      testID="failedPage"
      title={strings('app.somethingWentWrong')}
      buttons={wayBack || navigation.canGoBack() ? [retry, back] : [retry]}
    />
  );
}

/** The `screenLayout` of every navigator: a page that fails to render leaves the rest of the app working. */
export const containedPage = ({
  route,
  children,
}: {
  route: Pick<Page, 'name' | 'key' | 'params' | 'subject'>;
  children: ReactNode;
}) => (
  <Reach>
    <Placed pageKey={route.key}>
      <OfSubject name={route.name} subject={route.subject}>
        <Contained of={route.params} fallback={retry => <FailedPage onRetry={retry} />}>
          {children}
        </Contained>
      </OfSubject>
    </Placed>
  </Reach>
);

/** The key of the main stack's page around. */
const Holder = createContext<string | undefined>(undefined);

function Placed({ pageKey, children }: { pageKey: string; children: ReactNode }) {
  const holder = use(Holder) ?? pageKey;
  return (
    <Holder value={holder}>
      <Held pageKey={pageKey} holder={holder} />
      {children}
    </Holder>
  );
}

/** Stands before the page, so that its effect runs before those of the page. */
function Held({ pageKey, holder }: { pageKey: string; holder: string }) {
  useLayoutEffect(() => hold(pageKey, holder), [pageKey, holder]);
  return null;
}

/** The page itself doesn't render again when it is covered. */
function Reach({ children }: { children: ReactNode }) {
  const isCovered = !useIsFocused();
  return (
    <Covered value={isCovered}>
      <Layer isCovered={isCovered}>{children}</Layer>
    </Covered>
  );
}

const styles = StyleSheet.create({ loader: { flex: 1 } });
