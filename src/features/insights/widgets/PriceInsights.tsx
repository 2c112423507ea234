/*
 * Shows a listing's valuation meter and price forecast in one section, with tabs when it has both.
 * PriceInsights finds out which of them have data and renders Section only if there is at least
 * one. Section settles the active tab, and the lock hook then decides whether a skeleton, the lock
 * view or the insight itself appears. CongratsModel joins a locked insight for new accounts, and
 * its button runs the same handler as the lock view's.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Chips } from '#/components/choices/Chips';
import { DetailSection } from '#/components/pages/DetailSection';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { listingEvent } from '#/domain/listing/listing';
import type { BlockProps } from '#/features/listings/openListing';
import { setOriginScreen } from '#/features/session/signIn';
import { getTavrikUrl } from '#/services/address';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useWebLink } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useInsightsLock } from '../useInsightsLock';
import { BrevanAIChart } from './BrevanAIChart';
import { CongratsModel } from './CongratsModel';
import { InsightsCardSkeleton } from './card';
import { DealOMeterWidget, estimateOf } from './DealOMeterWidget';
import { InsightHeading } from './InsightHeading';
import { LockViewComponent } from './LockViewComponent';

/**
 * What differs between the two insights. Title, explanation and background are text keys, resolved
 * with strings() at render, so they follow the language in use then.
 */
const TABS = {
  valuation: {
    title: 'propertyInsights.propertyValuation',
    explanation: 'propertyDetail.bottomSheetText',
    background: 'insightsImageConstants.valuationBgImage',
    tabEvent: events.PV_TAB_CLICKED,
    openEvent: events.PV_KNOW_MORE,
    closeEvent: events.PV_GOT_IT_CLICKED,
  },
  forecast: {
    title: 'propertyInsights.propertyForeCast',
    explanation: 'propertyDetail.bottomSheetTextChartChart',
    background: 'insightsImageConstants.graphBgImage',
    tabEvent: events.PF_TAB_CLICKED,
    openEvent: events.FP_KNOW_MORE,
    closeEvent: events.FP_GOT_IT_CLICKED,
  },
} as const;
/**
 * A new entry in TABS widens this type, but PriceInsights must also test for its data and list it
 * before it can appear.
 */
type Tab = keyof typeof TABS;

/** A listing's valuation and price forecast, as far as it has them. */
export function PriceInsights({ listing }: BlockProps) {
  // estimateOf is the meter's own check, so the valuation is not offered where the meter would
  // render nothing. An absent chart or zero predictions drops the forecast.
  const has = { valuation: estimateOf(listing.record), forecast: listing.chart?.predictions?.length };
  // The order of this list is the order of the tabs. Rebuilding the result from `first` and
  // `second` gives Section a tuple with at least one tab, so `tabs[0]` is always defined.
  const [first, second] = (['valuation', 'forecast'] as const).filter(tab => has[tab]);
  return first ? <Section listing={listing} tabs={second ? [first, second] : [first]} /> : null;
}

function Section({ listing, tabs }: BlockProps & { tabs: [Tab, ...Tab[]] }) {
  const { view, record, chart = {}, place } = listing;
  const dispatch = useAppDispatch();
  const openLink = useWebLink();
  // A screen can stay mounted beneath another one; this keeps CongratsModel from appearing while
  // the screen is out of focus.
  const isFocused = useIsFocused();
  const isNewAccount = useApp(state => state.saveInsightsReducer.fromOtpScreen);
  const { isLocked, isLoading, isSignedIn, texts, handleButtonPress } = useInsightsLock(view.id);
  const [chosen, setChosen] = useState<Tab>('valuation');
  // `chosen` starts as the valuation even if the listing has only a forecast; then tabs is
  // ['forecast'] and this falls back to it. Use `tab`, not `chosen`, for anything shown.
  const tab = tabs.includes(chosen) ? chosen : tabs[0];
  const { title, explanation, background, openEvent, closeEvent } = TABS[tab];

  const trackChart = () =>
    trackEventName(
      events.FP_GRAPH_CLICKED,
      { screen_type: consts.PDP_PAGE, previousScreen: place.previous ?? consts.PDP_PAGE },
      listingEvent(view),
    );
  // Runs on both ways out of CongratsModel: its dismissal and its button.
  const closeCongrats = () => dispatch(setOriginScreen(false));

  // Loading counts only while the insight is locked, so an unlocked one is shown without waiting.
  // CongratsModel waits for loading to end, and thus never stands over the skeleton.
  return (
    <DetailSection testID="priceInsights" title={strings('propertyInsights.priceInsights')}>
      <Text style={styles.intro}>
        {strings('propertyInsights.predictArtificial')}{' '}
        <TextLink onPress={() => openLink(getTavrikUrl())}>{strings('propertyInsights.knowMore')}</TextLink>
      </Text>
      {tabs.length > 1 ? (
        <Chips
          look="bar"
          label={strings('propertyInsights.priceInsights')}
          options={tabs.map(id => ({ id, text: strings(TABS[id].title) }))}
          chosen={tab}
          onChoose={({ id }) => {
            setChosen(id);
            trackEventName(TABS[id].tabEvent);
          }}
        />
      ) : null}
      <InsightHeading
        title={strings(title)}
        text={strings(explanation)}
        openEvent={openEvent}
        closeEvent={closeEvent}
      />
      {isLocked && isLoading ? (
        <InsightsCardSkeleton />
      ) : isLocked ? (
        <LockViewComponent
          background={strings(background)}
          texts={texts}
          isSignedIn={isSignedIn}
          onPress={handleButtonPress}
        />
      ) : tab === 'forecast' ? (
        <BrevanAIChart chart={chart} selectedDistrict={view.info.district} onExplored={trackChart} />
      ) : (
        <DealOMeterWidget record={record} />
      )}
      {isNewAccount && isFocused && isLocked && !isLoading ? (
        <CongratsModel
          onclosePress={closeCongrats}
          onPress={() => {
            // The closing action is dispatched first, then the unlock handler takes over.
            closeCongrats();
            handleButtonPress();
          }}
        />
      ) : null}
    </DetailSection>
  );
}

const styles = StyleSheet.create({ intro: { marginTop: -6, color: tone.quiet } });
