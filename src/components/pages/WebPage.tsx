import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { again } from '#/components/buttons/again';
import type { PressProps } from '#/components/buttons/Press';
import { Live } from '#/components/notices/Live';
import { Loader } from '#/components/notices/Loader';
import { tone } from '#/components/theme/colors';
import { device } from '#/platform/device';
import type { PageFrameProps } from '#/platform/frames';
import { PageFrame } from '#/platform/PageFrame';
import { PdfFrame } from '#/platform/PdfFrame';
import { isPage } from '#/platform/phoneTypes';
import { isOwnSite } from '#/services/address';
import { useAppNavigation } from '#/services/navigation';
import { pageResult, type Returned, type ReturnMode } from '#/services/payment';
import { strings } from '#/services/texts';
import { OutcomePage, type OutcomePageProps } from './OutcomePage';
import { Page } from './Page';

export type WebPageProps = Pick<
  PageFrameProps,
  'ref' | 'source' | 'title' | 'isPrivate' | 'isPlayer' | 'isForeign' | 'script' | 'onAddress' | 'onMessage'
> & {
  /** Drawn above the page. */
  header?: ReactNode;
  /** What stands above it says its title already, so the page's own is hidden. */
  isTitled?: boolean;
  /** Texts of the loader that covers the page until it has loaded. */
  loadingText?: string;
  loadingSubText?: string;
  /** Covers every load, not only the first. */
  coversEachLoad?: boolean;
  /** Milliseconds that the loader stays after the load event, while the page is still painting. */
  settling?: number;
  /** Whether a message from the page brings the loader back for that long. */
  coversOn?: (message: string) => boolean;
  /** How to read a result from the addresses that the page visits. */
  returns?: ReturnMode;
  /** Called once with the page's result, or with its time-out. */
  onResult?: (result: Returned | 'timesUp') => void;
  /** The address is a PDF document. */
  isDocument?: boolean;
  /** A dark ground, as in the gallery. */
  isDark?: boolean;
  style?: StyleProp<ViewStyle>;
};

type WebFlags = { pdfEnable?: boolean; incognito?: boolean };
/** What a web screen takes in place of route parameters when it is placed as a widget. */
export type WebWidgetProps = WebFlags & { directUrl?: string };

/** The route's address wins over the widget's; a flag counts when either sets it. */
export const webSource = (params: (WebFlags & { url?: string }) | undefined, widget: WebWidgetProps) => ({
  url: params?.url || widget.directUrl || '',
  pdfEnable: params?.pdfEnable || widget.pdfEnable,
  incognito: params?.incognito || widget.incognito,
});

const HIDE_HEADING = "document.querySelector('h1')?.style.setProperty('display','none')";

/** An in-app web page, with a loader, a failure view with a retry, and an optional result. */
export function WebPage({
  source,
  header,
  isTitled,
  loadingText,
  loadingSubText,
  coversEachLoad,
  settling = coversEachLoad ? 0 : 700,
  coversOn,
  returns,
  onResult,
  onAddress,
  onMessage,
  isDocument,
  isDark,
  style,
  ...page
}: WebPageProps) {
  const [face, setFace] = useState<'loading' | 'shown' | 'failed'>('loading');
  const [attempt, setAttempt] = useState(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const hasReturned = useRef(false);

  const show = () => setFace(now => (now === 'loading' ? 'shown' : now));
  const load = (isLoading: boolean) => {
    clearTimeout(timer.current);
    if (!isLoading) timer.current = setTimeout(show, settling);
    else if (coversEachLoad) setFace('loading');
  };
  const hear = (message: string) => {
    onMessage?.(message);
    if (!coversOn?.(message)) return;
    setFace(now => (now === 'shown' ? 'loading' : now));
    load(false);
  };
  const retry = () => {
    setFace('loading');
    setAttempt(attempt + 1);
  };
  const follow = (address: string) => {
    onAddress?.(address);
    const result = returns && !hasReturned.current ? pageResult(address, returns) : undefined;
    if (!result) return;
    hasReturned.current = true;
    onResult?.(result);
  };
  const fail = () => setFace('failed');

  const frame = { onFailed: fail, style: [styles.page, isDark && styles.dark] };
  // Only http(s) addresses are opened; a `javascript:` address, for one, is not.
  let content: ReactNode = null;
  if ('html' in source || isPage(source.uri))
    content =
      isDocument && 'uri' in source ? (
        <PdfFrame {...frame} key={attempt} address={source.uri} isFresh onLoaded={show} />
      ) : (
        <PageFrame
          {...frame}
          {...page}
          title={page.title || strings('app.webPage')}
          {...(isTitled && { script: HIDE_HEADING })}
          key={attempt}
          source={source}
          isOwnSite={isOwnSite}
          // The query of a sign-on's return address holds the user's identity.
          endsAt={address => returns === 'data' && typeof pageResult(address, returns) === 'string'}
          onLoading={load}
          onAddress={follow}
          onMessage={hear}
        />
      );

  return (
    <Frame style={[styles.page, style]}>
      {header}
      <View style={styles.page}>
        {content}
        <PageLoader
          isLoading={content !== null && face === 'loading'}
          loadingText={loadingText}
          loadingSubText={loadingSubText}
          isDark={isDark}
        />
        {!content ? <NoAddress /> : face === 'failed' ? <PageFailure onRetry={retry} /> : null}
      </View>
    </Frame>
  );
}

type PageLoaderProps = Pick<WebPageProps, 'loadingText' | 'loadingSubText' | 'isDark'> & {
  isLoading: boolean;
};

/** Covers a web page or document while it loads. It may stand in a sheet over a form: what is above it has the way back. */
export const PageLoader = ({ isDark, ...loader }: PageLoaderProps) => (
  <Loader isPart {...loader} containerStyle={[styles.cover, isDark && styles.dark]} />
);

const Failure = (face: Pick<OutcomePageProps, 'title' | 'lines'> & { button: PressProps }) => (
  <Live role="alert" says={undefined} style={styles.cover}>
    <OutcomePage tone="problem" frame="body" {...face} buttons={[face.button]} />
  </Live>
);

/** Covers a web page or document that failed to load. */
export const PageFailure = ({ onRetry }: { onRetry: () => void }) => (
  <Failure title={strings('app.somethingWentWrong')} button={again(onRetry)} />
);

/** A reload in the browser has lost the address, or it is none: trying again can't help. */
function NoAddress() {
  const navigation = useAppNavigation();
  return (
    <Failure
      title={strings('app.noPage')}
      lines={[strings('app.noPageText')]}
      button={{ text: strings('app.back'), onPress: () => navigation.goBack() }}
    />
  );
}

/** The web view of iOS makes room for the keyboard by itself. */
const Frame = device.os === 'ios' ? View : Page;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.white },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: tone.white },
  dark: { backgroundColor: tone.ink },
});
