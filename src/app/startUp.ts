import { isRTL } from '#/platform/direction';
import { read, write } from '#/platform/storage';
import { setToUseCDNBaseUrl } from '#/services/address';
import { fetchConfig, remote } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { startAnew } from '#/services/restart';
import { DefaultLanguage, getLocale, loadLanguageCode, saveLanguage, setI18nConfig } from '#/services/texts';
import { getTranslation, storedTranslations } from '#/services/translations';

/** Counts this launch, once the home screen has begun to count. */
export async function incrementAppOpenedCount() {
  const count = await read('noOfTimesAppOpened');
  if (count) await write('noOfTimesAppOpened', String(Number(count) + 1));
}

const language = async () => (await loadLanguageCode()) || DefaultLanguage;

/** The direction that a restart was asked for; one that the platform ignores is not asked for again. */
const RESTARTED_FOR = 'restartedForDirection';

/** Restarts when the layout runs against the language; true when the app is about to start anew. */
async function turnLayout() {
  const wanted = getLocale() === consts.AR ? 'rtl' : 'ltr';
  const isRight = isRTL() === (wanted === 'rtl');
  const wasTried = (await read(RESTARTED_FOR)) === wanted;
  const isNoted = await write(RESTARTED_FOR, isRight ? null : wanted);
  if (isRight || wasTried || !isNoted) return false;
  await startAnew();
  return true;
}

/** Sets the language up from what the device holds; `ready` runs as soon as texts can be shown. */
export async function setUpLanguage(ready: () => void) {
  const code = await language();
  setI18nConfig(code, await storedTranslations());
  await saveLanguage(code);
  if (!(await turnLayout())) ready();
}

/** Remote values; the last ones stay in force when the service does not answer. */
export async function setUpRemoteValues() {
  await fetchConfig().catch(() => undefined);
  setToUseCDNBaseUrl(remote.getImageDownloadConfig());
}

/**
 * Fetches today's texts and lays them over those in force. Open pages stay as they are, with all that was typed in
 * them: a page shows the new texts when it opens, and the whole app from its next start.
 */
export async function refreshTexts() {
  try {
    const fresh = await getTranslation();
    setI18nConfig(await language(), fresh);
  } catch {
    // The texts of the last start stay.
  }
}
