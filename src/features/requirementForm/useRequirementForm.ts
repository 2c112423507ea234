import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { useBackKey } from '#/components/pages/back';
import {
  type Choice,
  emptyForm,
  ownPlaces,
  setFormData,
  switchOff,
  switchOn,
} from '#/domain/requirement/form/choices';
import {
  eventSource,
  type FormContext,
  getFieldCount,
  linkProps,
  pressEvents,
  reviewProps,
} from '#/domain/requirement/form/events';
import type { Fill } from '#/domain/requirement/form/fill';
import { formProblems, needsForm, type Problems, wrongFields } from '#/domain/requirement/form/problems';
import { askedOf, type FormPlaces, type FormValues } from '#/domain/requirement/form/values';
import { selectMatchMaker } from '#/features/banners/selectors';
import { useBank } from '#/features/banners/state/banks';
import { useOwner } from '#/features/session/selectors';
import { getMoreInfoRequirements } from '#/features/session/state/profile';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { partners } from '#/services/names/partners';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { isOtherPhone } from '#/services/phone';
import { useApp, useAppDispatch } from '#/state/actions';
import { useOnFocus } from '#/state/useOnFocus';
import type { FormSession } from './formSession';
import { usePlaces } from './location/usePlaces';
import type { FormParams } from './params';
import { getFullName, knownValues } from './person';
import { useFill } from './useFill';
import { useLeaving } from './useLeaving';
import { useRequirementPost } from './useRequirementPost';

/** If the user comes from one of these pages, the form starts with smart fill on. */
const LISTING_PAGES: readonly unknown[] = [consts.SRP_LIST_PAGE, consts.DEALS_LIST_PAGE, consts.PDP];
const NO_PROBLEMS: Problems = {};

/** The state of the requirement form, from its first fill to its submission. */
export function useRequirementForm(origin: FormParams) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const owner = useOwner();
  const isSignedIn = Boolean(owner);
  const isNameKnown = useApp(state => Boolean(getFullName(state, owner)));
  const places = usePlaces();
  const fill = useFill(origin);
  const offers = {
    isRentBankEnabled: Boolean(useBank(partners.ZOZO_BANK)),
    mortgageEnabled: useApp(state => selectMatchMaker(state).preApprovedLoanData?.mortgageEnabled),
  };
  const [state, setState] = useState(emptyForm);
  const [isStarted, setIsStarted] = useState(false);
  /** The open review. Back leads to the form if the user came from there, and otherwise leaves both. */
  const [review, setReview] = useState<{ back: 'form' | 'leave' }>();
  const [wasSubmitted, setWasSubmitted] = useState(false);

  const { values, clicked } = state;
  const context: FormContext = {
    values,
    clicked,
    offers,
    origin,
    city: places.city,
    districts: places.districts,
  };
  const problems = formProblems(context, isNameKnown);
  const setValues = (changes: Partial<FormValues>) =>
    setState(held => ({ ...held, values: { ...held.values, ...changes } }));

  // If the account has another number than the guest typed, it belongs to somebody else. So the guest's name,
  // number and requests for finance are cleared.
  const account = useApp(knownValues, shallowEqual);
  const takeAccount = useEffectEvent(() => {
    if (isOtherPhone(values.mobileNumber, account.mobileNumber))
      setValues({ fullName: '', mobileNumber: '', isPreApproved: false, rentZozoEnable: false });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each account
  useEffect(() => takeAccount(), [account]);

  const latest = useRef(context);
  useLayoutEffect(() => {
    latest.current = context;
  });
  const read = () => latest.current;
  const isReviewing = review !== undefined;
  const closeReview = () => setReview(undefined);
  const leaving = useLeaving(read, isReviewing, () => {
    if (fill.smartFill) smartFill(fill.smartFill);
    openReview('leave');
  });
  const backToForm = review?.back === 'form' ? closeReview : undefined;
  useBackKey(backToForm);
  const { onCodePage, onPosting, saveDraft } = leaving;
  const [session] = useState<FormSession>({ read, setValues, onCodePage, onPosting, saveDraft });
  const post = useRequirementPost(session);
  useOnFocus(() => {
    // The user has left the contact page while it was posting the requirement. The form closes too: from
    // here, the user would send the same requirement again.
    if (leaving.isPosted() && !post.isRunning()) navigation.goBack();
  });

  function setPlaces({ city, districts }: FormPlaces) {
    places.clear();
    if (!city) return;
    places.chooseCity(city);
    places.setDistricts(districts);
  }
  function smartFill(from: Fill) {
    setState(held => switchOn(held, from));
    setPlaces(from);
  }
  function openReview(back: 'form' | 'leave') {
    setReview({ back });
    const { source, previousScreen: previous_screen } = origin;
    if (isNameKnown)
      trackEventName(events.MM_REVIEWSCREEN_REACHED, { source, previous_screen }, reviewProps(fill.record));
  }

  const open = useEffectEvent(() => {
    if (isSignedIn) dispatch(getMoreInfoRequirements());
    const { source, screenType: screen_type, previousScreen: previous_screen } = origin;
    trackEventName(events.SYR_FORM_LOAD, { source, screen_type, previous_screen }, linkProps(origin));
  });
  useLayoutEffect(() => open(), []);

  const start = useEffectEvent(() => {
    setIsStarted(true);
    if (fill.draftFill) {
      setValues(fill.draftFill.values);
      setPlaces(fill.draftFill);
    } else if (
      fill.smartFill &&
      (origin.showPreviewScreen || LISTING_PAGES.includes(origin.previousScreen))
    ) {
      smartFill(fill.smartFill);
      if (origin.showPreviewScreen) openReview('leave');
    }
  });
  useEffect(() => {
    if (fill.isReady && !isStarted) start();
  }, [fill.isReady, isStarted]);

  function switchSmartFill(isOn: boolean) {
    const { screenType: screen_type, deeplink_url } = origin;
    const props = {
      login_status: isSignedIn,
      source: eventSource(origin),
      screen_type,
      ...linkProps({ deeplink_url }),
    };
    if (isOn && fill.smartFill) {
      smartFill(fill.smartFill);
      trackEventName(events.SYR_AUTOFILL_CLICK_ON, props, { auto_filled_num: getFieldCount(fill.smartFill) });
    } else if (clicked) {
      setState(switchOff);
      setPlaces(ownPlaces(context, clicked));
      trackEventName(events.SYR_AUTOFILL_CLICK_OFF, props);
    }
  }

  function trackPress() {
    const review = {
      source: isSignedIn ? consts.PDP_SUBMIT : consts.PDP_CONTINUE,
      previous_screen: consts.PDP_CONTINUE,
      ...reviewProps(fill.record),
    };
    const failure = {
      Error_Description: wrongFields(problems).join(', '),
      source: eventSource(origin),
      screen_name: events.SYR_BASIC_DETAILS,
      ...linkProps(origin),
    };
    for (const event of pressEvents(problems, isReviewing, isSignedIn))
      trackEventName(
        event,
        event === events.SYR_FORM_ERROR ? failure : isReviewing ? review : post.clickProps(),
      );
  }

  function submit() {
    if (post.isRunning()) return;
    setWasSubmitted(true);
    trackPress();
    if (Object.keys(problems).length) {
      if (needsForm(problems)) closeReview();
    } else if (isSignedIn) post.submit();
    else if (isReviewing) {
      closeReview();
      navigation.navigate(routes.USER_DETAIL_ROUTE_PAGE, { form: session });
    } else openReview('form');
  }

  return {
    ...context,
    asked: askedOf(context),
    /** Empty until the user first tries to submit. */
    errors: wasSubmitted ? problems : NO_PROBLEMS,
    fill,
    isStarted,
    isReviewing,
    isSignedIn,
    isNameKnown,
    leaving,
    post,
    setValues,
    choose: (choice: Choice) => setState(held => setFormData(held, choice, fill.lists, origin.isHomePage)),
    switchSmartFill,
    onBackPress: backToForm ?? leaving.onBackPress,
    edit() {
      closeReview();
      const props = { source: consts.PDP_EDIT, previous_screen: origin.screenType };
      trackEventName(events.MM_REVIEWEDITREQ_CLICKED, props, reviewProps(fill.record));
    },
    submit,
  };
}

export type RequirementForm = ReturnType<typeof useRequirementForm>;
