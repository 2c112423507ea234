import { consts } from '#/services/names/consts';
import type { SubUser } from './state/list';

export const codeOf = ({ phoneNumberCountryCode }: SubUser) => phoneNumberCountryCode || consts.COUNTRY_CODE;

/** The dialling code for display: servers send it with or without the plus. */
export const shownCode = (subUser: SubUser) => codeOf(subUser).replace(/^(?=\d)/, '+');
