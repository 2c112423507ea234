import { useEffect } from 'react';
import { trackScreenName } from './analytics';
import { events } from './names/events';
import { setFbEventName } from './names/params';

/** Sends the screen-view event of a web page, named after the last part of its title's key. */
export function useTitleTrail(title = '') {
  useEffect(() => {
    if (title) trackScreenName(setFbEventName(events.WEBVIEW_TNC_SCREEN, title.split('.').at(-1) ?? ''));
  }, [title]);
}
