/*
 * Shows the user's requirements page by page, with ways to open one, see its brokers or upgrade
 * its plan. The outer screen handles the header, the arrival event and the back key, while the
 * list sits behind the sign-in gate. `useRequirementPages` joins the store's rows and flags with
 * the paging functions into the one object `ListPage` takes. An upgrade doesn't leave the screen:
 * it notes the requirement's id and opens a plan sheet that the cards share.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { files } from '#/components/assets/files';
import { NewHeader } from '#/components/headers/NewHeader';
import { ListPage } from '#/components/lists/ListPage';
import { useBackKey } from '#/components/pages/back';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page } from '#/components/pages/Page';
import type { SheetHandle } from '#/components/sheets/Sheet';
import type { Id } from '#/domain/listing/listingRecord';
import type { RequirementRecord } from '#/domain/requirement/records';
import { requirementView } from '#/domain/requirement/view';
import { getAllRequirements, selectRequirements } from '#/features/requirements/state/own';
import { NewRequirementButton } from '#/features/requirements/widgets/NewRequirementButton';
import { getMoreInfoRequirements } from '#/features/session/state/profile';
import { SignedInOnly } from '#/features/session/widgets/SignedInOnly';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { coversOthers } from '#/services/stack';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { usePages } from '#/state/pages';
import { useOnFocus } from '#/state/useOnFocus';
import { looks } from '../widgets/looks';
import { RequirementsSkeleton } from '../widgets/placeholders';
import { PlanSheet } from '../widgets/plan/PlanSheet';
import { RequirementListCard } from '../widgets/requirement/RequirementListCard';

/**
 * Serves both as the size `usePages` reckons with and as the size requested. The two must agree,
 * or the count of held rows would no longer match the page numbers.
 */
const PER_PAGE_COUNT = 5;

/** The list, from its first page whenever the screen gains focus. */
function useRequirementPages() {
  const dispatch = useAppDispatch();
  const rows = useApp(state => selectRequirements(state).myRequirementsData);
  // The first fetch and the fetch of a further page have separate flags in the store. Paging needs
  // one answer to whether a request is running, so either of them counts.
  const busy = useApp(state =>
    Boolean(selectRequirements(state).isListFetching || selectRequirements(state).isPaginating),
  );
  const failed = useApp(state => selectRequirements(state).myRequirementsFail);
  const ended = useApp(state => selectRequirements(state).isPageFinished);
  const { more, restart } = usePages({
    held: rows.length,
    size: PER_PAGE_COUNT,
    first: 1,
    busy,
    ended,
    query: null,
    isAnswered: true,
    load: pageNo => dispatch(getAllRequirements({ pageNo, pageSize: PER_PAGE_COUNT })),
  });
  // Runs on focus and not just on mount, so that a requirement added, changed or closed on another
  // screen is seen on return.
  useOnFocus(() => {
    restart();
    // The plus button asks about the active requirement by this count.
    dispatch(getMoreInfoRequirements());
  });
  return { rows, busy, failed, ended, more, restart };
}

/**
 * Shared by the view and upgrade events, so both describe a card with the same fields. The
 * record's purchase flag is sent as a yes or no constant, and a missing flag counts as no.
 */
const cardEvent = (item: RequirementRecord) => ({
  request_id: item.requirementId,
  priority_request: item.premiumPkgPurchased ? consts.YES : consts.NO,
  eligiblity: requirementView(item).eligiblity,
  screen_type: consts.PROFILE,
});

export function MyRequirements({ route }: ScreenProps<'MY_REQUIREMENTS_PAGE_ROUTE'>) {
  // The route itself can be absent: `RequirementLandingScreen` renders this component without
  // props when its link names no requirement.
  const { source, previousScreen, linkSource } = route?.params ?? {};
  const navigation = useAppNavigation();

  // An effect event reads the current params without making them dependencies. With a `linkSource`
  // both `previous_screen` and `source` carry it; without one they are the home constant and the
  // route's own `source`.
  const arrive = useEffectEvent(() =>
    trackEventName(events.MM_REQUIREMENTS_LOAD, {
      previous_screen: linkSource || consts.HOME,
      source: linkSource || source,
      screen_type: consts.PROFILE,
    }),
  );
  // The empty list keeps this to one event per mount, whereas the rows are requested again at each
  // focus.
  useEffect(() => {
    arrive();
  }, []);
  useBackKey(() => {
    // The way to the tabs would close what a link's page covers.
    if (coversOthers(navigation.getState().routes)) navigation.goBack();
    else navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.MORE_PAGE_SCREEN });
  });

  return (
    <Page style={looks.ground}>
      <NewHeader
        end={<NewRequirementButton source={source} previousScreen={previousScreen ?? consts.PROFILE} />}
        handleBackNav
        handleEvents={() => trackEventName(events.MM_BACK_CLICKED)}
        title={strings('MyRequirement.header')}
      />
      <SignedInOnly reason="signInTo.requirements">
        <Requirements cardSource={linkSource || consts.MY_REQUIREMENT} />
      </SignedInOnly>
    </Page>
  );
}

/**
 * Kept apart from the screen so that its hooks, and with them the requests, start only once
 * `SignedInOnly` renders it.
 */
function Requirements({ cardSource }: { cardSource: string }) {
  const navigation = useAppNavigation();
  const pages = useRequirementPages();
  const planSheet = useRef<SheetHandle>(null);
  // Undefined until the first press on upgrade, so the sheet must cope with having no id while it
  // is closed.
  const [upgradedId, setUpgradedId] = useState<Id>();

  // A press on the card passes a source, a press on its brokers doesn't. In the second case the
  // details page falls back to its own constant when it reports events.
  const open = (data: RequirementRecord, source?: string) =>
    navigation.navigate(routes.MY_REQUIREMENT_PAGE_DETAILS, { data, source });
  const handleViewBrokerPress = (item: RequirementRecord) => {
    trackEventName(events.MM_REQUIREMENT_VIEW_BROKER_CLICKED, cardEvent(item));
    open(item);
  };
  const handleUpgradePress = (item: RequirementRecord) => {
    trackEventName(events.MM_REQUIREMENT_UPGRADE_CLICKED, cardEvent(item), {
      broker_count: item.agentCount,
      default_brokers_matched: '',
      premium_brokers_matched: '',
    });
    // The sheet is mounted all along and gets its requirement as a prop, so the id has to be set
    // with each opening; otherwise it would still hold the one upgraded before.
    setUpgradedId(item.requirementId);
    planSheet.current?.open();
  };

  return (
    <>
      <ListPage
        pages={pages}
        rowHeight={250}
        keyOf={({ requirementId }, index) => requirementId ?? index}
        draw={item => (
          <RequirementListCard
            requirement={item}
            onOpen={() => open(item, cardSource)}
            onViewDetail={() => handleViewBrokerPress(item)}
            onUpgrade={() => handleUpgradePress(item)}
          />
        )}
        loading={<RequirementsSkeleton />}
        empty={
          <OutcomePage
            frame="body"
            tone="empty"
            picture={files.brokers}
            title={strings('MyRequirement.empty')}
            lines={[strings('MyRequirement.emptyText')]}
            buttons={[
              {
                text: strings('MyRequirementDetails.addRequirements'),
                onPress: () => navigation.navigate(routes.POST_SHARE_REQUIREMENT),
              },
            ]}
          />
        }
        contentStyle={styles.list}
      />
      <PlanSheet ref={planSheet} source={cardSource} requirementId={upgradedId} />
    </>
  );
}

const styles = StyleSheet.create({ list: { paddingHorizontal: 16, paddingTop: 16 } });
