import { isRTL } from '#/platform/direction';
import { ask, openAddress, share } from '#/platform/phone';
import { address } from './address';
import { plainDigits } from './formats';
import { consts } from './names/consts';
import { AppShareBase64Image } from './names/pictures';
import type { routes } from './names/routes';
import type { Navigation } from './navigation';
import { strings } from './texts';

type PhoneNumber = string | number | null | undefined;

/**
 * A number as it is shown, and as it is dialled from anywhere; null when there is none.
 * The country code is added unless the number starts with "+" or with that code.
 */
export function phoneOf(raw: PhoneNumber, code: string = consts.COUNTRY_CODE) {
  const digits = (text: string) => plainDigits(text).replace(/\D/g, '');
  const shown = String(raw ?? '').trim();
  const number = digits(shown).replace(/^00/, '');
  if (!number) return null;
  const country = digits(String(code)) || consts.COUNTRY_CODE_V2;
  const isWhole = /^(\+|00)/.test(plainDigits(shown)) || number.startsWith(country);
  // The leading zero of a national number is dropped in the international form.
  const dialled = `+${isWhole ? number : country + number.replace(/^0/, '')}`;
  return { shown: isWhole ? shown : dialled, dialled };
}

/** Whether two numbers are known and differ, however each is written. */
export function isOtherPhone(one: PhoneNumber, another: PhoneNumber) {
  const [first, second] = [one, another].map(number => phoneOf(number)?.dialled);
  return Boolean(first && second && first !== second);
}

/** Opens the dialler with a number as it is given. */
export const makeCall = (number: string | number) =>
  openAddress(`tel:${plainDigits(String(number)).replace(/[^\d+*#]/g, '')}`);

const CHAT = 'https://api.whatsapp.com';

/** Opens a chat with a number; nothing happens without one. */
export function openWhastApp(number: PhoneNumber, text = 'hi', language: string = consts.EN, code?: string) {
  const phone = phoneOf(number, code)?.dialled;
  if (phone) openAddress(address(CHAT, '/send/', { phone, lang: language, text, app_absent: 1 }));
}

/** The first message of a chat about a listing. */
export const chatMessage = (link: string) =>
  `${strings('whastApp.whatsAppMsg1')} ${link} ${strings('whastApp.whatsAppMsg2')}`;

export type ContactRecord = {
  contactNum: PhoneNumber;
  phoneNumberCountryCode?: string;
  /** A chat instead of a call. */
  openWhatsApp?: boolean;
  /** The listing's address, for the usual message. `message` replaces the usual one. */
  url?: string;
  message?: string;
  /** Where a guest signs in first: a navigator's route and the page in it. */
  navigateTo: typeof routes.SIGNIN_SIGNUP_ROUTE;
  screen: typeof routes.LOGIN_PAGE_ROUTE;
};

/** Calls or writes to an advertiser; a guest signs in first and comes back with the whole record. */
export function handleContactClick(
  isSignedIn: boolean,
  contact: ContactRecord,
  navigation: Pick<Navigation, 'navigate'>,
  message = contact.message,
) {
  const { contactNum, phoneNumberCountryCode, openWhatsApp, url = '', navigateTo, screen } = contact;
  if (!isSignedIn) return navigation.navigate(navigateTo, { screen, params: contact });
  if (openWhatsApp) {
    return openWhastApp(
      contactNum,
      message || chatMessage(url),
      isRTL() ? consts.AR : consts.EN,
      phoneNumberCountryCode,
    );
  }
  const phone = phoneOf(contactNum, phoneNumberCountryCode);
  if (phone) makeCall(phone.dialled);
}

const asPicture = (base64: string) => (base64 ? `data:image/png;base64,${base64}` : undefined);

/** Opens the share sheet with a text and perhaps a picture; sharing the app itself uses its own text and logo. */
export const shareWithOtherApps = (message: string, isApp = false, picture = '') =>
  share(
    isApp
      ? {
          message: `${strings('app.appShareMessage')} \n ${message}`,
          picture: asPicture(AppShareBase64Image),
        }
      : { message, picture: asPicture(picture) },
  );

/** The app's pages in the stores, for as long as its configuration names none. */
const APP_ANDROID_LINK = 'https://play.google.com/store/apps/details?id=com.selvar.app';
const APP_IOS_LINK =
  process.env.EXPO_PUBLIC_APP_STORE_ID &&
  `https://apps.apple.com/app/id${process.env.EXPO_PUBLIC_APP_STORE_ID}`;

/** What somebody who shares the app sends: the web page, else the stores. */
export const getAppShareLink = (web?: string, appStore?: string, playStore?: string) =>
  web ||
  [appStore, playStore].filter(Boolean).join('\n') ||
  [APP_IOS_LINK, APP_ANDROID_LINK].filter(Boolean).join('\n');

/** The text before the link of a project or one of its units. */
export const getCompoundShareMessage = (title: string, city: string) =>
  strings('app.projectShareMessage', { title, city });

/** Downloads an image for sharing; rejects when it cannot be fetched. */
export async function getBase64OfURLImage(picture: string) {
  const response = await fetch(picture);
  if (!response.ok) throw new Error(`picture: ${response.status}`);
  const blob = await response.blob();
  return new Promise<string>((done, fail) => {
    const reader = new FileReader();
    reader.onload = () => done(String(reader.result).replace(/^.*,/, ''));
    reader.onerror = () => fail(reader.error);
    reader.readAsDataURL(blob);
  });
}

/** Shows a blocking alert. */
export const showAlertWithDefaultTitle = (message: string) =>
  ask(consts.SELVAR, message, [{ text: strings('app.ok') }]);
