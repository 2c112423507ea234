import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';
import { showBanner } from '#/components/notices/Banner';
import type { Id } from '#/domain/listing/listingRecord';
import { isSubUserOfBroker } from '#/domain/people/people';
import type { FormParams } from '#/domain/posting/entry';
import {
  getCurrentStep,
  getStepsList,
  isDeedVerified,
  STEP_NAME_BASIC,
  STEP_NAME_DETAIL,
  STEPS_ALL,
  type StepName,
  type StepsKind,
  shorterKind,
} from '#/domain/posting/steps';
import { fetchRegions } from '#/features/search/state/pickers';
import { useUser } from '#/features/session/selectors';
import { useTeller } from '#/features/unsettled/unsettled';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { type AppState, useApp, useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useAsk } from '#/state/useAsk';
import { selectIsSaving } from './selectors';
import { fetchPPSteps, updateCurrentPPObjectForDraft } from './state/listing';
import { PURPOSE } from './state/purpose';
import { keepTyped, typedIn } from './state/typed';
import type { StepProps } from './steps/stepProps';
import { useMasters } from './useMasters';
import { useSection } from './useSection';

const MASTERS = [
  'property_listing_type',
  'property_facing_type',
  'property_furnishing_type',
  'property_possession_type',
];

const tellNotSaved = () =>
  showBanner({
    kind: 'warning',
    title: strings('postProperty.common.notSaved'),
    text: strings('postProperty.common.notSavedHint'),
    autoHide: true,
    hideOnPress: true,
  });

/** Loads what the steps need, and keeps the position among them. */
export function useListingForm({ propertyId = '', draftProperty, freshProperty, isRejected }: FormParams) {
  const dispatch = useAppDispatch();
  const store = useStore<AppState>();
  const user = useUser();
  const navigation = useAppNavigation();
  const [listingId, setListingId] = useState(propertyId);
  const [savedList, setList] = useState({ kind: STEPS_ALL as StepsKind, hideAmenities: false });
  // A property type that is chosen but never saved must not change the steps that follow.
  const [chosenList, setChosenList] = useState<typeof savedList>();
  // Steps are remembered by name, because another property type changes the list.
  const [active, setActive] = useState<StepName>(STEP_NAME_BASIC);
  /** Steps that were left unsaved: they keep what was typed until the form closes. */
  const [left, setLeft] = useState<readonly StepName[]>([]);
  const { kind, hideAmenities } = (active === STEP_NAME_DETAIL && chosenList) || savedList;
  const [stepToEdit, setStepToEdit] = useState<StepName>();
  /**
   * What the user had typed into a step before reopening it to edit. Closing the edit brings this back: it
   * may hold a new purpose that still waits for its price.
   */
  const [typedBefore, setTypedBefore] = useState<ReturnType<typeof typedIn>>();
  // The page that follows the form reads it too.
  const isPropVerified = useApp(state => state.postPropertyReducer.currentPPObject?.isPropVerified === true);
  const setIsPropVerified = (isPropVerified: boolean) =>
    dispatch(updateCurrentPPObjectForDraft({ isPropVerified }));
  const [placed, setPlaced] = useState<StepProps['placed']>();
  const [newPurpose, setNewPurpose] = useState<Id>();
  const [hasSteps, setHasSteps] = useState(!propertyId);
  const [hasStarted, setHasStarted] = useState(false);

  // Drafts keep what was typed. Nobody would expect that of a posted listing much later, but nor that it is lost.
  const [unsaved] = useState(() => new Set<StepName>());
  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        if (unsaved.size) tellNotSaved();
      }),
    [navigation, unsaved],
  );

  // If a change of the purpose has failed, the user may still take it back here. So the app doesn't finish
  // the change by itself while the form is open.
  useTeller(PURPOSE, listingId);
  const masters = useMasters(MASTERS);
  useAsk(fetchRegions({ filters: { propertyFor: consts.PROPERTY_BUY } }));

  // Later steps need the purpose, the place and the property type, but a resumed draft may open after the
  // steps that ask for them.
  const basics = useSection(STEP_NAME_BASIC, propertyId);
  const details = useSection(STEP_NAME_DETAIL, propertyId);
  useEffect(() => {
    if (propertyId)
      dispatch(updateCurrentPPObjectForDraft({ ...basics.section, ...details.section, id: propertyId }));
  }, [dispatch, propertyId, basics.section, details.section]);

  const stepList = useAnswer(fetchPPSteps.type, {
    ok({ data: { currentStep = '', stepResponse: records = [] } = {} }) {
      const shorter = shorterKind(records);
      if (shorter) setList({ kind: shorter, hideAmenities: true });
      if (isDeedVerified(records)) setIsPropVerified(true);
      if (draftProperty && !hasSteps) {
        const isBroker = same(user?.roleId, consts.PROPERTY_ADD_BY_BROKER) || isSubUserOfBroker(user);
        const list = getStepsList(shorter);
        const index = Math.min(getCurrentStep(currentStep, records, isBroker), list.length - 1);
        // A user who went back to an earlier step and typed there hasn't finished that step.
        const typed = list.findIndex(({ name }) => typedIn(store.getState(), { propertyId, name }));
        setActive(list[typed < 0 ? index : Math.min(typed, index)]?.name ?? STEP_NAME_BASIC);
      }
      setHasSteps(true);
    },
  });
  const askForSteps = () => stepList.send({ data: { propertyId: listingId } });
  const onListing = useEffectEvent(() => {
    if (listingId) askForSteps();
    setHasStarted(true);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the id is the trigger
  useEffect(() => onListing(), [listingId]);

  const totalSteps = getStepsList(kind);
  const nameAt = (index: number) => totalSteps[index]?.name ?? active;
  const activeStep = totalSteps.findIndex(({ name }) => name === active);
  const onCreated = (id: Id) => {
    setListingId(id);
    // From now on this page is about the draft, so a reminder of the draft leads back to this page.
    navigation.getParent()?.setParams({ params: { propertyId: id, draftProperty: true } });
  };
  const open = (name: StepName, { returnTo, keeps }: { returnTo?: StepName; keeps?: boolean } = {}) => {
    setActive(name);
    setStepToEdit(returnTo);
    const others = left.filter(step => step !== active);
    setLeft(keeps ? [...others, active] : others);
    if (active === STEP_NAME_DETAIL && !keeps) setChosenList(undefined);
  };
  const stepsFailed = hasStarted && !hasSteps && !stepList.busy;

  return {
    isReady: hasStarted && hasSteps && masters.isReady && basics.isRead && details.isRead,
    hasFailed: stepsFailed || masters.hasFailed || basics.hasFailed || details.hasFailed,
    isGone: basics.isGone,
    retry() {
      if (stepsFailed) askForSteps();
      for (const part of [masters, basics, details]) if (part.hasFailed) part.retry();
    },
    active,
    left,
    edit(index: number) {
      const name = nameAt(index);
      setTypedBefore(typedIn(store.getState(), { propertyId: listingId, name }));
      open(name, { returnTo: active, keeps: true });
    },
    closeEdit() {
      const state = store.getState();
      const typed = typedIn(state, { propertyId: listingId, name: active });
      // A new purpose goes on waiting for its price.
      const waits = active === STEP_NAME_BASIC && newPurpose;
      const isLost = !waits && unsaved.delete(active);
      const isDropped = typed !== typedBefore && typed?.isChanged && !selectIsSaving(state);
      if (isLost || isDropped) tellNotSaved();
      dispatch(keepTyped({ propertyId: listingId, name: active, typed: typedBefore }));
      open(stepToEdit ?? active);
    },
    stepProps: {
      propertyId: listingId,
      onCreated,
      goNext() {
        if (active === STEP_NAME_DETAIL && chosenList) setList(chosenList);
        open(nameAt(activeStep + 1));
      },
      goback: () => open(nameAt(activeStep - 1), { keeps: true }),
      isEditModeOn: stepToEdit !== undefined,
      activeStep,
      totalSteps,
      placed: placed ?? basics.section,
      onPlaced: setPlaced,
      newPurpose,
      onNewPurpose(purpose?: Id) {
        setNewPurpose(purpose);
        if (purpose) return;
        dispatch(keepTyped({ propertyId: listingId, name: STEP_NAME_BASIC }));
        unsaved.delete(STEP_NAME_BASIC);
      },
      setPPStepsType: (kind: StepsKind, hideAmenities = false) => setChosenList({ kind, hideAmenities }),
      hideAmenities,
      unsaved,
      isPropVerified,
      onPropVerifiedChange: setIsPropVerified,
      freshProperty,
      draftProperty,
      isOnlyEdited: Boolean(propertyId) && !draftProperty && !isRejected,
    },
  };
}
