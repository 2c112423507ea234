/** A dialog button: the dialog closes, then `onPress` runs. Dismissing the dialog counts as `cancel`. */
export type Button = { text: string; onPress?: () => void; style?: 'cancel' | 'destructive' };
export type Question = { title: string; text?: string; buttons: Button[] };

export type Point = { latitude: number; longitude: number };

/** `blocked`: only the phone's settings can change it. */
export type Access = 'granted' | 'denied' | 'blocked';

export type FileSource = 'camera' | 'photos' | 'media' | 'pdf';
export type PickOptions = {
  /** The maximum number of files; one by default. */
  limit?: number;
  /** Width and height of the crop, where the platform supports cropping. */
  crop?: [number, number];
};
export type PickedFile = {
  uri: string;
  name: string;
  type: string;
  /** In bytes. */
  size: number;
  /** The file's content; `uploadBody` makes a form of it. */
  part: Blob;
};
export type Picked = PickedFile[] | 'cancelled' | 'refused';

export type Shared = {
  title?: string;
  message: string;
  /** A picture as a data address. */
  picture?: string;
};

export type Turn = 'portrait' | 'landscape' | 'any';

const OPENED =
  /^(https?|tel|mailto|sms|whatsapp|geo|maps|comgooglemaps|google\.navigation|nafath|nic|selvar):/i;
/** Only these are handed to the phone: pages, calls, mails, messages, maps, the national identity app and this one. */
export const mayOpen = (address: string) => OPENED.test(address);
export const isPage = (address: string) => /^https?:\/\//i.test(address);

/** Whether a web page may send the person there: never to a sign-in, and into this app only from our own sites. */
export function mayLead(link: string, isOwnSite: boolean) {
  const { address, orElse } = readIntent(link) ?? { address: link, orElse: '' };
  return [address, orElse].every(to => !to.includes('auth_token') && (isOwnSite || !/^selvar:/i.test(to)));
}

/**
 * Web pages for Android name an app by `intent:` links, which React Native can't open: the address that such a link
 * stands for, and the page for phones without the app. Undefined for other addresses.
 */
export function readIntent(link: string) {
  const [, rest, extras = ''] = /^intent:(.*)#Intent;(.*)$/is.exec(link) ?? [];
  if (rest === undefined) return;
  const extra = (name: string) =>
    extras
      .split(';')
      .find(part => part.startsWith(`${name}=`))
      ?.slice(name.length + 1) ?? '';
  const page = new URLSearchParams(`page=${extra('S.browser_fallback_url')}`).get('page');
  return { address: `${extra('scheme')}:${rest}`, orElse: page ?? '' };
}
