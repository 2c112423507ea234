import { giveBackHint } from '#/features/banners/state/matchNotice';
import { clearDealsReducerData } from '#/features/deals/state/deals';
import { closeProfileNudge } from '#/features/search/state/context';
import { setLanguageClick } from '#/features/session/state/user';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { changeAppLang, getLocale } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';

/** Starts the app anew in its other language; with `resetSearch` the search begins at the whole country again. */
export function useSwitchLanguage() {
  const dispatch = useAppDispatch();
  return ({ resetSearch }: { resetSearch: boolean }) => {
    dispatch(giveBackHint());
    const other = getLocale() === consts.AR ? consts.ENGLISH : consts.ARABIC;
    if (!resetSearch) {
      trackEventName(events.MORE_OPTION_LANGUAGE_EVENT, { app_language: other });
      return changeAppLang();
    }
    dispatch(clearDealsReducerData('all'));
    dispatch(setLanguageClick(true));
    dispatch(closeProfileNudge(false));
    trackEventName('profile_language_clicked', { changed_to: other });
    return changeAppLang();
  };
}
