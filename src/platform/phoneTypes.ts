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
/** The phone may open only these: pages, calls, mails, messages, maps, the national identity app and this app. */
export const mayOpen = (address: string) => OPENED.test(address);
export const isPage = (address: string) => /^https?:\/\//i.test(address);

/**
 * Whether a web page or an advertiser's text may open a link. None may open a sign-in link, and only our own sites may
 * open this app.
 */
export function mayLead(link: string, isOwnSite: boolean) {
  const { address, orElse } = readIntent(link) ?? { address: link, orElse: '' };
  // An intent within an intent would hide where it leads.
  return [address, orElse].every(
    to => !/^intent:|auth_token/i.test(to) && (isOwnSite || !/^selvar:/i.test(to)),
  );
}

/**
 * On Android, web pages open apps by `intent:` links, which React Native can't open. This returns the address that such a
 * link stands for, and the page for phones without that app. It returns undefined for all other links.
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
