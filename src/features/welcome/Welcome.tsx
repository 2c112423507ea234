/*
 * Swaps the opening page for the search page with a local flag, so neither is a route of its own
 * here and going back just clears the flag.
 */
import { useEffect, useState } from 'react';
import { propertyCategory, purchaseOption } from '#/domain/search/filterTables';
import { useSearchCopy } from '#/features/search/state/copies';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { OnBoardingPage } from './widgets/OnBoardingPage';
import { PropertySearchCriteriaScreen } from './widgets/PropertySearchCriteriaScreen';

/**
 * The first entry of each table, which the search page also offers first.
 */
const START = { purpose: purchaseOption[0].id, category: propertyCategory[0].id };

/** The first run, in place of the tabs: language, wish and where to begin. */
export function Welcome() {
  const [isSearching, setIsSearching] = useState(false);
  const results = useSearchCopy('results');
  useEffect(() => {
    trackEventName(events.ONBOARDING_SCREEN_LOADED);
  }, []);
  const search = () => {
    // Applied before the switch, so the search page opens with both groups chosen; coming back and
    // starting again resets them.
    results.apply(START);
    setIsSearching(true);
  };
  return isSearching ? (
    <PropertySearchCriteriaScreen onBack={() => setIsSearching(false)} />
  ) : (
    <OnBoardingPage onSearch={search} />
  );
}
