import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { selectAppConfig, selectSession } from '#/features/session/selectors';
import { isPromotionDue } from '#/features/welcome/state/promotion';
import { flags } from '#/services/flags';
import { useAppNavigation } from '#/services/navigation';
import { type AppState, useApp } from '#/state/actions';
import { LateLayer } from './LateLayer';

/** What the app points out over the search tab: the way to the deals, or the price estimate. */
export function Offers() {
  const { getState } = useStore<AppState>();
  const navigation = useAppNavigation();
  const isFocused = useIsFocused();
  const isOnSearch = useApp(state => selectAppConfig(state).currentTabIndex === 0);
  const isHintDue = useApp(
    state => flags.IS_DEALS_COACHMARK_ENABLED && !selectSession(state).isDealsCoackMarkVisible,
  );
  // It comes when somebody returns from a page, never in the middle of what they do.
  const [isPromoted, setIsPromoted] = useState(false);
  useEffect(
    () => navigation.addListener('focus', () => setIsPromoted(isPromotionDue(getState()))),
    [navigation, getState],
  );
  const isWanted = useApp(isPromotionDue);
  if (!isFocused || !isOnSearch) return null;
  if (isHintDue) return <LateLayer name="DealsCoachMark" told={{}} />;
  return isPromoted && isWanted ? <LateLayer name="InterstitialBanner" told={{}} /> : null;
}
