import { type Ref, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type PageHandle = {
  /** Sends a message to the page, unless the frame has gone on to another origin. */
  post: (text: string, origin: string) => void;
};

export type PageFrameProps = {
  ref?: Ref<PageHandle>;
  /** The page's address, or its own markup. */
  source: { uri: string; headers?: Record<string, string> } | { html: string };
  /** What a screen reader calls it. */
  title?: string;
  /** Neither cookies nor storage outlive the page. */
  isPrivate?: boolean;
  /** A video player: it may play inline, start by itself and fill the screen. */
  isPlayer?: boolean;
  /** Somebody else's page, such as a listing's tour: on Android it would get the camera without a question. */
  isForeign?: boolean;
  /** Tells our own sites, whose links may lead into the app. */
  isOwnSite?: (address: string) => boolean;
  /** Runs in the page after each load. */
  script?: string;
  /** On phones, an address for which this is true is reported but not loaded. */
  endsAt?: (address: string) => boolean;
  /** Called with each address that the page navigates to. */
  onAddress?: (address: string) => void;
  /** Called with what the page sends through `ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void;
  onLoading?: (isLoading: boolean) => void;
  onFailed?: () => void;
  style?: StyleProp<ViewStyle>;
};

/**
 * Delivers a message where the web view's own `postMessage` does, but only to a page of this origin. The check runs in
 * the page, because the address that the app last heard of may be ahead of the shown document or behind it.
 */
export function messageScript(data: string, origin: string, os: string) {
  const target = os === 'android' ? 'document' : 'window';
  const event = `new MessageEvent('message', ${JSON.stringify({ data })})`;
  return `if (location.origin === ${JSON.stringify(origin)}) ${target}.dispatchEvent(${event});true`;
}

const UNREACHED = 'page unreached';

/**
 * A page within one of our own, which gives it neither camera nor microphone nor position, nor lets it take our page's place
 * at a tap. The frame doesn't tell when its page can't be reached.
 */
export const framed = (uri: string) => `<!doctype html>
<meta name="viewport" content="width=device-width,initial-scale=1">
<style>html,body,iframe{margin:0;border:0;width:100%;height:100%;display:block}</style>
<iframe sandbox="allow-scripts allow-same-origin allow-forms" allow="fullscreen" allowfullscreen></iframe>
<script>
const uri = ${JSON.stringify(uri).replaceAll('<', '\\u003c')};
document.querySelector('iframe').src = uri;
fetch(uri, { mode: 'no-cors' }).catch(() => ReactNativeWebView.postMessage('${UNREACHED}'));
</script>`;
export const isUnreached = (message: string) => message === UNREACHED;

/** A web view reports an address when its load starts and again when it ends: it is passed on once. */
export function useNewAddress(then?: (address: string) => void) {
  const last = useRef('');
  return (address: string) => {
    if (address === last.current) return;
    last.current = address;
    then?.(address);
  };
}

export type PdfFrameProps = {
  address: string;
  /** The page in view, counted from 1. */
  page?: number;
  /** Downloads the document each time, and leaves no copy on the phone. */
  isFresh?: boolean;
  /** Shows nothing but that page. */
  isSingle?: boolean;
  /** Pages stand side by side instead of below each other. */
  isSideways?: boolean;
  /** Enlarges the pages; 1 fits them to the view. */
  scale?: number;
  /** Phones report the scale after a pinch. */
  onScale?: (scale: number) => void;
  onLoaded?: (pages: number) => void;
  onFailed?: () => void;
  onPage?: (page: number) => void;
  onPress?: (page: number) => void;
  style?: StyleProp<ViewStyle>;
};
