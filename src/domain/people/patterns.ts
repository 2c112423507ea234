/** A person's name, as all forms take it: "Ra'ed Al-Otaibi", "José M. Peña", "م/ سارة العلي". */
export const userNameRegex = /^[\p{Script=Latin}\u0600-\u06FF\s@,=%$#&_.'‘’`´/-]+$/u;
/** A company's, a project's or a plan's name is more than digits and signs: "360 Properties", "شركة أ.م العقارية". */
export const titleRegex = /[^\d\s\p{P}\p{S}]/u;
/** A mobile number of the kingdom without its country code. */
export const phoneNumberRegex = /^5\d{8}$/;
/** Digits as they are typed: the backspace key counts. */
export const numberRegex = /^[\d\b]+$/;
export const ageRegex = /^(2[1-9]|[3-5]\d|6[0-5])$/;
export const monthlyIncomeRegex = /^[1-9]\d*$/;
export const monthlyZozoIncomeRegex = /^(?!0+$)\d{1,7}$/;
/** A link to a video; its second part is the video's id. */
export const youtubeUrlRegex =
  /^(?=.*\byoutu(?:\.be|be\.com|be-nocookie\.com)\/).*(youtu\.be\/|vi?\/|\/u\/\w\/|embed\/|shorts\/|live\/|[?&]vi?=)([^#&?]+)/;

export const containsSpecialCharaters = (text: string) => /['`!@#$%^&*()_+\-=[\]{};:"\\|,.<>/?~]/.test(text);
