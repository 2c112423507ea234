import { useRef, useState } from 'react';
import { showFailure, showSuccess, whenFailed } from '#/components/notices/outcomes';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { activateOrDetactivate } from '#/domain/listing/ownListings';
import { isRejected } from '#/domain/myListings/card';
import { isVerifiedBrokerAndDeveloper, type ListingAction } from '#/domain/myListings/menu';
import type { Assignment, MyListing, StatusChange } from '#/domain/myListings/records';
import { ownListingChanged } from '#/features/results/state/results';
import { useUser } from '#/features/session/selectors';
import { ask } from '#/platform/phone';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { listingMenu } from '#/services/names/listingStatus';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { selectMyListings } from './selectors';
import {
  activateDetactivateProperty,
  assignPropertyToSubUser,
  listingRefreshProperty,
  type Refreshed,
} from './state/actions';
import { useEditListing } from './useEditListing';
import { subUserPage } from './useSubUsers';
import type { CardActions } from './widgets/card/PPCardBottomCTA';

type FullView = { name: 'messages' | 'reasons' | 'deactivated' } | { name: 'refreshed'; result?: Refreshed };

/** Runs what the cards' menus offer, and holds the selected listing with its open sheet or view. */
export function useListingActions(reload: () => void, isLoading: boolean) {
  const dispatch = useAppDispatch();
  const user = useUser();
  const [selected, setSelected] = useState<MyListing>({});
  const [view, setView] = useState<FullView>();
  const assignSheet = useRef<SheetHandle>(null);
  const deactivateSheet = useRef<SheetHandle>(null);
  const markSheet = useRef<SheetHandle>(null);
  const deedSheet = useRef<SheetHandle>(null);
  const webSheet = useRef<SheetHandle>(null);
  const [activating, setActivating] = useState<MyListing>();
  const subUsers = useApp(state => selectMyListings(state).subUserList);
  const failed = whenFailed(reload);

  const assignment = useAnswer(assignPropertyToSubUser.type, {
    ok(_, { payload }) {
      const { subuserId, propertyId } = payload.data.param;
      const subuser = subUsers.find(({ id }) => same(id, subuserId)) ?? null;
      if (same(propertyId, selected.id)) dispatch(ownListingChanged(selected.postPropertyId, { subuser }));
      showSuccess(strings('postProperty.item.assigned'));
      dispatch(subUserPage(0));
      reload();
    },
    failed,
  });
  // Activation and deactivation send the same request. Each waits for its own response and reports only that.
  const activation = useAnswer(activateDetactivateProperty.type, {
    ok({ message }) {
      const isReviewed = activating && isRejected(activating);
      showSuccess(
        message || strings(isReviewed ? 'postProperty.item.sentForReview' : 'postProperty.item.activated'),
      );
      reload();
    },
    failed,
  });
  // The list has loaded the new status. The card must not show as waiting again whenever the list is loaded.
  if (activating && !activation.busy && !isLoading) setActivating(undefined);
  const deactivation = useAnswer(activateDetactivateProperty.type, {
    ok(_, { payload }) {
      if (view?.name === 'reasons' && same(payload.data.param.propertyId, selected.id))
        setView({ name: 'deactivated' });
      reload();
    },
    failed,
  });
  const refresh = useAnswer(listingRefreshProperty.type, {
    ok(result, { payload }) {
      if (!result.data?.isExpired)
        dispatch(ownListingChanged(payload.data.param.postPropertyId, { isRefreshed: true }));
      setView({ name: 'refreshed', result });
      reload();
    },
    failed,
  });

  const assign = (param: Assignment) => assignment.send({ data: { param } });
  const openForm = useEditListing(reload);
  const editProperty = (listing: MyListing) =>
    listing.general?.editOnWeb ? webSheet.current?.open() : openForm(listing);

  const activeDeactiveProperty = (listing: MyListing) => {
    if (activateOrDetactivate(Number(listing.general?.subStatusTypeId)) === 'deactivate') {
      deactivateSheet.current?.open();
      trackEventName(events.MYPROPERTIES_DEACTIVATE_CLICKED);
      return;
    }
    trackEventName(events.MYPROPERTIES_ACTIVATE_CLICKED);
    const [question, answer] = isRejected(listing)
      ? (['postProperty.item.reviewProperty', 'postProperty.item.sendForReview'] as const)
      : (['postProperty.item.activateProperty', 'postProperty.item.activate'] as const);
    ask(strings(answer), strings(question), [
      { text: strings('geoLocation.negative'), style: 'cancel' },
      {
        text: strings(answer),
        onPress() {
          setActivating(listing);
          activation.send({ data: { param: { action: 'activate', propertyId: listing.id } } });
        },
      },
    ]);
  };

  const openMarkSheet = () => markSheet.current?.open();
  const markAsRented = (listing: MyListing) => {
    // The server may have left out whether the listing is for rent.
    setSelected({ ...listing, general: { ...listing.general, propertyFor: consts.PROPERTY_RENT } });
    openMarkSheet();
  };
  const menu: Record<ListingAction, [run: (listing: MyListing) => void, event?: string]> = {
    [listingMenu.MESSAGE_CLICK]: [() => setView({ name: 'messages' })],
    [listingMenu.EDIT_PROPERTY_CLICK]: [editProperty, events.MYPROPERTIES_EDIT_CLICKED],
    [listingMenu.ACTIVATE_DEACTIVATE_CLICK]: [activeDeactiveProperty],
    [listingMenu.ASSIGN_TO_SUBUSER]: [() => assignSheet.current?.open(), events.MYPROPERTIES_SUBUSER_CHECKED],
    [listingMenu.ASSIGN_TO_ME]: [({ id }) => assign({ subuserId: user?.id ?? '', propertyId: id })],
    [listingMenu.MARK_AS_SOLD]: [openMarkSheet, events.MYPROPERTIES_MARKSOLD_INITIATED],
    [listingMenu.MARK_AS_RENTED]: [markAsRented, events.MYPROPERTIES_MARKRENTED_INITIATED],
    [listingMenu.REFRESH_CLICK]: [
      ({ postPropertyId }) =>
        postPropertyId ? refresh.send({ data: { param: { postPropertyId } } }) : showFailure(''),
      events.MP_REFRESH_CLICKED,
    ],
  };

  const cardActions: CardActions = {
    showAssignOption: isVerifiedBrokerAndDeveloper(user),
    activating: activating?.id,
    mayActivate: !activation.busy,
    toolTipRowPress(action, listing) {
      const [run, event] = menu[action];
      setSelected(listing);
      run(listing);
      if (event) trackEventName(event);
    },
    editProperty,
    onVerification(listing) {
      setSelected(listing);
      deedSheet.current?.open();
    },
  };

  return {
    cardActions,
    selected,
    view,
    setView,
    sheets: { assignSheet, deactivateSheet, markSheet, deedSheet, webSheet },
    assign,
    isWaiting: assignment.busy || refresh.busy,
    isDeactivating: deactivation.busy,
    deactivate: (why: Pick<StatusChange, 'reason' | 'reasonId'>) =>
      deactivation.send({ data: { param: { action: 'deactivate', propertyId: selected.id, ...why } } }),
  };
}

export type ListingActions = ReturnType<typeof useListingActions>;
