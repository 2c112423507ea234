import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { type PageFrameProps, useNewAddress } from './frames';
import { openAddress } from './phone';
import { isPage, mayLead, mayOpen } from './phoneTypes';

type Page = Window & { ReactNativeWebView?: object; eval: (script: string) => void };

/** The iframe's page if it is same-origin; cross-origin pages cannot be read. */
function readable(frame: HTMLIFrameElement | null) {
  try {
    return frame?.contentWindow?.location.href ? (frame.contentWindow as Page) : undefined;
  } catch {
    return undefined;
  }
}

/** A web view without header, loader or error view. */
export function PageFrame({
  ref,
  source,
  title,
  isPrivate,
  isPlayer,
  isOwnSite,
  script,
  onAddress,
  onMessage,
  onLoading,
  style,
}: PageFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const hear = useEffectEvent((text: unknown) => onMessage?.(String(text)));
  const load = useEffectEvent((isLoading: boolean) => onLoading?.(isLoading));
  const report = useNewAddress(onAddress);
  useImperativeHandle(ref, () => ({
    post: (text, origin) => frame.current?.contentWindow?.postMessage(text, origin),
  }));

  // A cross-origin page communicates through `postMessage`.
  useEffect(() => {
    const listen = ({ source, data }: MessageEvent) => {
      if (source && source === frame.current?.contentWindow) hear(data);
    };
    globalThis.addEventListener?.('message', listen);
    return () => globalThis.removeEventListener?.('message', listen);
  }, []);

  const loaded = () => {
    const page = readable(frame.current);
    if (page) {
      page.ReactNativeWebView = { postMessage: (text: unknown) => hear(text) };
      page.addEventListener('pagehide', () => load(true));
      page.document.addEventListener('click', event => {
        const { href, target } = (event.target as Element).closest?.('a') ?? {};
        if (!href || !mayOpen(href)) return;
        if (isPage(href) && (target || event.defaultPrevented)) return;
        event.preventDefault();
        // A followed link would add an entry to the tab's history, and the navigator's step back would fall short.
        if (isPage(href)) page.location.replace(href);
        else if (mayLead(href, Boolean(isOwnSite?.(page.location.href)))) openAddress(href);
      });
      if (script) page.eval(script);
      report(page.location.href);
    }
    load(false);
  };

  return (
    <iframe
      ref={frame}
      title={title}
      {...('uri' in source ? { src: source.uri } : { srcDoc: source.html })}
      {...(isPrivate && { credentialless: 'true' })}
      allow={isPlayer ? 'autoplay; fullscreen; encrypted-media' : undefined}
      onLoad={loaded}
      style={{ border: 0, flex: 1, width: '100%', ...(StyleSheet.flatten(style) as object) }}
    />
  );
}
