import { NavigationRouteContext } from '@react-navigation/native';
import { useState } from 'react';
import { Contained } from '#/components/pages/Contained';
import { listingParams } from '#/domain/content/doors';
import { listingView } from '#/domain/listing/listing';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { selectResults } from '#/features/results/selectors';
import { Backstage } from '#/platform/Backstage';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { useApp } from '#/state/actions';
import { containedPage, RoutePage } from './RoutePage';

/**
 * Draws the page of a home from the results once, out of sight: the first tap on a card would else wait for code that has
 * never run.
 */
export function Rehearsal() {
  const [isOver, setIsOver] = useState(false);
  const home = useApp(state =>
    selectResults(state).propertyListData.find(({ propertyInfo }) => propertyInfo),
  );
  if (isOver || !home) return null;
  return (
    <Backstage onDrawn={() => setIsOver(true)}>
      <Contained fallback={() => null}>{() => pageOf(home)}</Contained>
    </Backstage>
  );
}

function pageOf(home: ListingRecord) {
  const params = listingParams({ view: listingView(home), from: consts.SRP_LIST_PAGE });
  const route = { key: 'rehearsal', name: routes.PROPERTY_DETAIL_PAGE_ROUTE, params: { params } };
  return (
    <NavigationRouteContext value={route}>
      {containedPage({ route, children: <RoutePage route={route} /> })}
    </NavigationRouteContext>
  );
}
