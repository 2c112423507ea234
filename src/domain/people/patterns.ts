/** A person's name as accounts take it; letters of the Arabic block count too. */
export const userNameRegex = /^[A-Za-z\s@,=%$#&_\u0600-\u06FF]+$/;
/** A mobile number of the kingdom without its country code. */
export const phoneNumberRegex = /^5\d{8}$/;
/** Digits as they are typed: the backspace key counts. */
export const numberRegex = /^[\d\b]+$/;
export const onlyNumbersRegex = /^\d+$/;
export const ageRegex = /^(2[1-9]|[3-5]\d|6[0-5])$/;
export const monthlyIncomeRegex = /^[1-9]\d*$/;
export const monthlyZozoIncomeRegex = /^(?!0+$)\d{1,7}$/;
/** A link to a video; its second part is the video's id. */
export const youtubeUrlRegex =
  /^(?=.*\byoutu(?:\.be|be\.com|be-nocookie\.com)\/).*(youtu\.be\/|vi?\/|\/u\/\w\/|embed\/|[?&]vi?=)([^#&?]+)/;

const SIGNS = '`!@#$%^&*()_+\\-=[\\]{};:"\\\\|,.<>/?~';
const signOrDigit = new RegExp(`[1-9${SIGNS}]`);
const signOrApostrophe = new RegExp(`['${SIGNS}]`);

/** Zero is not looked for. */
export const containsSpecialCharsOrNumber = (text: string) => signOrDigit.test(text);
/** Also true for a text in Devanagari alone. */
export const containsSpecialCharsAndNumber = (text: string) =>
  signOrDigit.test(text) || /^[\u0900-\u097F\s]+$/.test(text);
export const containsSpecialCharaters = (text: string) => signOrApostrophe.test(text);
