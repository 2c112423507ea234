import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Loader } from '#/components/notices/Loader';
import { tone } from '#/components/theme/colors';
import { device } from '#/platform/device';
import type { PageFrameProps } from '#/platform/frames';
import { PageFrame } from '#/platform/PageFrame';
import { PdfFrame } from '#/platform/PdfFrame';
import { isPage } from '#/platform/phoneTypes';
import { pageResult, type Returned, type ReturnMode } from '#/services/payment';
import { strings } from '#/services/texts';
import { OutcomePage } from './OutcomePage';
import { Page } from './Page';

export type WebPageProps = Pick<PageFrameProps, 'source' | 'title' | 'isPrivate' | 'script' | 'onMessage'> & {
  /** Drawn above the page. */
  header?: ReactNode;
  /** Stand beside the spinner that covers the page until it has loaded. */
  loadingText?: string;
  loadingSubText?: string;
  /** Covers every load, not only the first. */
  coversEachLoad?: boolean;
  /** How the page returns; without it it may go wherever it likes. */
  returns?: ReturnMode;
  /** Hears once what the page hands over, or that its time is up. */
  onResult?: (result: Returned | 'timesUp') => void;
  /** The address is a document and no page. */
  isDocument?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A page that has loaded is still drawing itself. */
const SETTLING = 700;

/** A page of the web inside the app: its loader, its failure with a retry, and what it returns. */
export function WebPage({
  source,
  header,
  loadingText,
  loadingSubText,
  coversEachLoad,
  returns,
  onResult,
  isDocument,
  style,
  ...page
}: WebPageProps) {
  const [face, setFace] = useState<'loading' | 'shown' | 'failed'>('loading');
  const [attempt, setAttempt] = useState(0);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(settling.current), []);
  const hasReturned = useRef(false);

  const show = () => setFace(now => (now === 'loading' ? 'shown' : now));
  const load = (isLoading: boolean) => {
    clearTimeout(settling.current);
    if (!isLoading) settling.current = setTimeout(show, coversEachLoad ? 0 : SETTLING);
    else if (coversEachLoad) setFace('loading');
  };
  const retry = () => {
    setFace('loading');
    setAttempt(attempt + 1);
  };
  const follow = (address: string) => {
    const result = returns && !hasReturned.current ? pageResult(address, returns) : undefined;
    if (!result) return;
    hasReturned.current = true;
    onResult?.(result);
  };
  const fail = () => setFace('failed');

  const frame = { onFailed: fail, style: styles.page };
  // Anything but a page of the web, such as a script, is shown to nobody.
  let content: ReactNode = null;
  if ('html' in source || isPage(source.uri))
    content =
      isDocument && 'uri' in source ? (
        <PdfFrame {...frame} key={attempt} address={source.uri} onLoaded={show} />
      ) : (
        <PageFrame {...frame} {...page} key={attempt} source={source} onLoading={load} onAddress={follow} />
      );

  return (
    <Frame style={[styles.page, style]}>
      {header}
      <View style={styles.page}>
        {content}
        <Loader
          isLoading={content !== null && face === 'loading'}
          loadingText={loadingText}
          loadingSubText={loadingSubText}
          containerStyle={styles.cover}
        />
        {content && face !== 'failed' ? null : (
          <View role="alert" style={[styles.cover, styles.failure]}>
            <OutcomePage
              tone="problem"
              frame="block"
              title={strings('app.somethingWentWrong')}
              buttons={[{ text: strings('app.retry'), onPress: retry }]}
            />
          </View>
        )}
      </View>
    </Frame>
  );
}

/** The web view of iOS makes room for the keyboard by itself. */
const Frame = device.os === 'ios' ? View : Page;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.white },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: tone.white },
  failure: { justifyContent: 'center' },
});
