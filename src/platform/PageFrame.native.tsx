import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Platform } from 'react-native';
import WebView from 'react-native-webview';
import { useIsCovered } from './covered';
import { framed, isUnreached, messageScript, type PageFrameProps, useNewAddress } from './frames';
import { openAddress } from './phone';
import { mayLead } from './phoneTypes';
import { holdTraces, isHeld } from './traces';

/** Addresses that load in the web view: web pages and inline HTML. Other schemes are for the system. */
const LOADED = /^(https?|about|data|blob):/i;

/** Sound would go on beneath another page. */
const PAUSE = `document.querySelectorAll('video, audio').forEach(function (media) { media.pause() });true`;
/**
 * It would also go on in the background, for which stores refuse apps. The page has to see to that itself: Android passes on
 * nothing that we tell a view there.
 */
const PAUSE_UNSEEN = `document.addEventListener('visibilitychange', function () { if (document.hidden) ${PAUSE} })`;

/** A web view without header, loader or error view. */
export function PageFrame({
  ref,
  source,
  title,
  isPrivate,
  isPlayer,
  isForeign,
  isOwnSite,
  script,
  endsAt,
  onAddress,
  onMessage,
  onLoading,
  onFailed,
  style,
}: PageFrameProps) {
  const report = useNewAddress(onAddress);
  const view = useRef<WebView<object>>(null);
  const shown = useRef('uri' in source ? source.uri : '');
  const isCovered = useIsCovered();
  useEffect(() => {
    if (isCovered) view.current?.injectJavaScript(PAUSE);
  }, [isCovered]);
  useImperativeHandle(ref, () => ({
    post: (text, origin) => view.current?.injectJavaScript(messageScript(text, origin, Platform.OS)),
  }));
  // iPhones keep nothing of a private page. On Android all pages share their cookies, which a video is no reason to delete.
  const isShared = Platform.OS === 'android';
  const usesTraces = isShared && !isPlayer;
  useEffect(() => (usesTraces ? holdTraces(Boolean(isPrivate)) : undefined), [usesTraces, isPrivate]);
  // There this deletes them beforehand, and those of a page below may be in use.
  const [startsAnew] = useState(() => usesTraces && isPrivate && !isHeld());
  return (
    <WebView<object>
      ref={view}
      source={isForeign && 'uri' in source ? { html: framed(source.uri) } : source}
      accessibilityLabel={title}
      style={style}
      incognito={isShared ? startsAnew : isPrivate}
      allowsFullscreenVideo={isPlayer}
      allowsInlineMediaPlayback={isPlayer}
      mediaPlaybackRequiresUserAction={!isPlayer}
      injectedJavaScript={`${PAUSE_UNSEEN};${script ?? ''};true`}
      originWhitelist={['*']}
      mixedContentMode="compatibility"
      setSupportMultipleWindows={false}
      // Android's web view would tell every page where the phone is, once the app may know.
      geolocationEnabled={false}
      onNavigationStateChange={({ url }) => {
        shown.current = url;
        report(url);
      }}
      onMessage={({ nativeEvent }) => {
        if (isForeign && isUnreached(nativeEvent.data)) onFailed?.();
        else onMessage?.(nativeEvent.data);
      }}
      onLoadStart={({ nativeEvent }) => {
        // Android also reports in-page history changes here, and no load-end event may follow them.
        if (Platform.OS === 'ios' || nativeEvent.loading) onLoading?.(true);
      }}
      onLoadEnd={() => onLoading?.(false)}
      onError={onFailed}
      // When the system ends the web view's process, the view stays blank and no error is reported.
      onRenderProcessGone={onFailed}
      onContentProcessDidTerminate={onFailed}
      onShouldStartLoadWithRequest={({ url }) => {
        if (endsAt?.(url)) report(url);
        else if (LOADED.test(url)) return true;
        else if (mayLead(url, !isForeign && Boolean(isOwnSite?.(shown.current)))) openAddress(url);
        return false;
      }}
    />
  );
}
