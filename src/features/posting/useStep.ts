import { useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { showBanner } from '#/components/notices/Banner';
import { failureText, isRefusal, isSignOut } from '#/components/notices/outcomes';
import type { Id } from '#/domain/listing/listingRecord';
import type { AmenitiesSection, RunningListing } from '#/domain/posting/sections';
import {
  getCurrentStep,
  STEP_NAME_BASIC,
  STEP_NAME_MEDIA,
  STEP_NAME_VERIFICATION,
  STEPS,
  type StepList,
  type StepName,
} from '#/domain/posting/steps';
import { holds } from '#/domain/posting/stored';
import { ownListingChanged } from '#/features/results/state/results';
import { useUnsettled } from '#/features/unsettled/unsettled';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import type { EventParams } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useScreenTrail } from '#/services/screenTrail';
import { type AppState, useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import type { Body } from './state/bodies';
import { fetchPPSteps, postProperty, savePPDataLocally } from './state/listing';
import { postPropertyMediaData } from './state/media';
import { PURPOSE, type PurposeChange } from './state/purpose';
import { keepTyped, typedIn } from './state/typed';
import type { StepProps } from './steps/stepProps';
import { useBasis } from './useBasis';
import { useSection } from './useSection';

type StepRow<Name extends StepName> = {
  name: Name;
  /** The analytics events for reaching the step, and what they carry besides the two screen names. */
  reached?: string | string[];
  reachedWith?: EventParams;
};

type Options = {
  /** A change between sale and rent, which the app sends with the new price. */
  purpose?: PurposeChange;
  /** Runs after the save instead of `finish`, which the step then calls itself. */
  ok?: (saved: RunningListing) => void;
  /** Runs in place of the error banner. `isRefused`: the server has said no, rather than nothing. */
  failed?: (message: string, isRefused: boolean) => void;
};

/**
 * What all steps share: reading the stored section, saving it, and moving on.
 * Mount a step's form only once `isRead`, so that it starts from `section`; until then render an empty `StepFrame`.
 */
export function useStep<Name extends StepName>(
  { name, reached, reachedWith }: StepRow<Name>,
  props: StepProps,
) {
  const { propertyId, activeStep = 0, totalSteps = [] } = props;
  const { key, apiKey, endPoint } = STEPS[name];
  const dispatch = useAppDispatch();
  const store = useStore<AppState>();
  const navigation = useAppNavigation();
  /** The save that is on its way. `changed`: the steps that were `unsaved` before it. */
  const running = useRef<Options & { body: object; changed: StepName[] }>(undefined);
  /**
   * Set when a first save gets no answer: the user's latest draft as the app knew it before. If the server
   * then names another draft that has only its first step, that save has created it. If the app knew of no
   * draft, it takes any such draft: at worst, the save replaces the first step of an older one.
   */
  const draftBefore = useRef<Body<StepList>>(undefined);
  const isPosted = propertyId && !props.freshProperty && !props.draftProperty;
  const isDeed = name === STEP_NAME_VERIFICATION;
  /** The app has sent a save, so the server may now hold other values than the step has read. */
  const hasSent = useRef(false);
  const isLast = activeStep + 1 === totalSteps.length;

  const stored = useSection(name, propertyId);
  const basis = useBasis()[name];
  const [typed] = useState(() => {
    const held = isPosted ? undefined : typedIn(store.getState(), { propertyId, name });
    return held && String(held.basis) === String(basis) ? held : undefined;
  });
  useScreenTrail(apiKey, previous => {
    for (const event of [reached ?? []].flat())
      trackEventName(event, { Previous_screen: previous, Screen_name: apiKey, ...reachedWith });
  });

  const finish = () => {
    const { isOnlyEdited: isEdited } = props;
    if (isLast) navigation.replace(routes.POST_PROPERTY_SUCCESS_PAGE_ROUTE, { propertyId, isEdited });
    else props.goNext?.();
  };
  const forgetTyped = () => {
    dispatch(keepTyped({ propertyId, name }));
    props.unsaved?.delete(name);
  };
  const outcome = {
    ok({ data = {} }: Body<RunningListing>) {
      const { body, ok = finish } = running.current ?? {};
      running.current = undefined;
      dispatch(savePPDataLocally({ key, formData: { ...body, ...data } }));
      if (isPosted) dispatch(ownListingChanged(propertyId, body));
      forgetTyped();
      if (!propertyId && data.id) props.onCreated?.(data.id);
      ok(data);
    },
    failed(error: unknown, _?: unknown, status?: number) {
      const { failed, changed = [] } = running.current ?? {};
      running.current = undefined;
      for (const step of changed) props.unsaved?.add(step);
      const title = failureText(error);
      if (failed) failed(title, isRefusal(error, status) && !isSignOut(error));
      else showBanner({ title, autoHide: true, hideOnPress: true });
    },
  };
  const sectionSave = useAnswer(postProperty.type, {
    ...outcome,
    failed(error, asked, status) {
      if (!propertyId && !isRefusal(error, status))
        draftBefore.current = store.getState().postPropertyReducer.stepsFetechingData ?? {};
      outcome.failed(error, asked, status);
    },
  });
  const mediaSave = useAnswer(postPropertyMediaData.type, outcome);
  const send = (id: Id) => {
    const { body, purpose } = running.current ?? {};
    const bodyData = { ...body, id };
    const { description } = bodyData as AmenitiesSection;
    hasSent.current = true;
    if (name === STEP_NAME_MEDIA) mediaSave.send({ data: { bodyData } });
    else
      sectionSave.send({
        data: {
          bodyData: id ? bodyData : { ...body },
          restData: { endPoint, propertyId: id, key },
          purpose,
          // Not if this save brings a new description: the user has read that text, so it must stay.
          renewsText: Boolean(isPosted) && !isDeed && holds(stored.section, { description }),
        },
      });
  };
  const draft = useAnswer(fetchPPSteps.type, {
    ok({ data: { id = '', currentStep = '' } = {} }) {
      const hasJustBegun = getCurrentStep(currentStep, []) === 1;
      const isOurs = id && hasJustBegun && !same(id, draftBefore.current?.data?.id ?? '');
      draftBefore.current = undefined;
      if (isOurs) props.onCreated?.(id);
      send(isOurs ? id : propertyId);
    },
    failed(error, _, status) {
      if (isRefusal(error, status)) draftBefore.current = undefined;
      outcome.failed(error);
    },
  });

  const purposeChange = useUnsettled(PURPOSE, propertyId);
  /** Whether the user has changed nothing: a save could only undo somebody else's later changes. */
  const isUntouched = (body: object) =>
    isPosted &&
    // Saving the title deed submits a rejected listing again.
    !isDeed &&
    !hasSent.current &&
    // The server may have saved only half of a change between sale and rent.
    !purposeChange.held() &&
    holds(stored.section, body);

  return {
    ...props,
    ...stored,
    isPosted,
    /** What the user typed into this step of a draft at an earlier visit. */
    typed: typed?.values,
    typedAt: typed?.at,
    /**
     * Keeps what is typed, or notes that it is lost if the form closes now. Only drafts keep it: much later, users
     * wouldn't expect their unsaved edits of a posted listing. Nor does a draft keep a title deed, or photos that are
     * still on their way.
     */
    keepTyped(values: object, isChanged = true) {
      const isKept = !isPosted && !isDeed;
      const isLost = isKept ? 'unsent' in values && values.unsent : isChanged;
      props.unsaved?.[isLost ? 'add' : 'delete'](name);
      if (isKept)
        dispatch(keepTyped({ propertyId, name, typed: { values, basis, at: Date.now(), isChanged } }));
    },
    isLast,
    isSaving: sectionSave.busy || mediaSave.busy || draft.busy,
    /** Goes to the next step, or from the last one to the success page. */
    finish,
    /**
     * Saves the section, one request at a time, and adds the listing's id to the body. If the user has
     * changed nothing in a posted listing, the form goes on without a request.
     */
    save(body: object, options?: Options) {
      if (running.current) return;
      if (isUntouched(body)) {
        forgetTyped();
        return (options?.ok ?? finish)({});
      }
      // A new purpose waits in the first step for its price.
      const sent: StepName[] = options?.purpose ? [STEP_NAME_BASIC, name] : [name];
      running.current = { ...options, body, changed: sent.filter(step => props.unsaved?.delete(step)) };
      // The unanswered first save may have created the draft: another one would create a second draft.
      if (draftBefore.current) draft.send({ data: { propertyId: '' } });
      else send(propertyId);
    },
  };
}

export type OpenStep<Name extends StepName = StepName> = ReturnType<typeof useStep<Name>>;
