import { read, write } from '#/platform/storage';
import { getBaseUrlStrapi, getStrapiTranslationURL } from './address';
import { consts } from './names/consts';
import { API_RESPONSE_SUCCESS, makeNetworkCall } from './network';
import { isRTL, mergeTexts, type ServerTexts } from './texts';
import { SECTIONS } from './texts/tables';

const SERVER_TRANSLATIONS = 'SERVER_TRANSLATIONS';

/** The server texts that the last start stored. */
export async function storedTranslations(): Promise<ServerTexts | null> {
  try {
    return JSON.parse((await read(SERVER_TRANSLATIONS)) ?? 'null');
  } catch {
    return null;
  }
}

/**
 * Fetches the texts of the current language and stores them for the next start.
 * A section that the service does not deliver keeps its current texts.
 */
export async function getTranslation(): Promise<ServerTexts> {
  const language = isRTL() ? consts.AR : consts.EN;
  const answers = await Promise.all(
    SECTIONS.map(slug =>
      makeNetworkCall<{ translation_data?: object }>({
        baseUrl: getBaseUrlStrapi(),
        url: getStrapiTranslationURL(slug),
        method: 'GET',
        isExternalAPICall: true,
      }),
    ),
  );
  const delivered = answers.map(
    ({ status, data }) => (status === API_RESPONSE_SUCCESS && data?.translation_data) || {},
  );
  const fresh: ServerTexts = { [language]: Object.assign({}, ...delivered) };
  const stored = (await storedTranslations()) ?? {};
  mergeTexts(stored, fresh);
  await write(SERVER_TRANSLATIONS, JSON.stringify(stored));
  return fresh;
}
