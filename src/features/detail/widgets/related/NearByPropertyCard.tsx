import { use, useEffect, useState } from 'react';
import { hasSecondRent } from '#/domain/listing/rail';
import { type BlockProps, useTrackDetail } from '#/features/listings/openListing';
import { selectNearbyDistance } from '#/features/listings/state/similar';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useOnFocus } from '#/state/useOnFocus';
import { PageAnchors } from '../../scroll';
import { PropertiesWithinRadius } from './PropertiesWithinRadius';
import { RailSection } from './RailSection';
import { useNearby } from './useNearby';

/** The listings around the open one, within a radius that the user picks. */
export function NearByPropertyCard({ listing: { view, record } }: BlockProps) {
  const navigation = useAppNavigation();
  const anchors = use(PageAnchors);
  const trackDetail = useTrackDetail();
  // The radius that was last chosen on this listing's full list.
  const chosen = useApp(state => {
    const radius = selectNearbyDistance(state);
    return same(radius?.KmPropertyId, view.id) ? radius : null;
  });
  const [distance, setDistance] = useState<number>(chosen?.KmDistance ?? consts.NEARBY_SEARCH_RADIUS);
  useEffect(() => {
    if (chosen) setDistance(chosen.KmDistance);
  }, [chosen]);
  const { found, failed, restart } = useNearby(view.id, distance);
  useOnFocus(restart, distance);

  const seeAll = () => {
    trackDetail(events.PDP_CARD_CICK_EVENT, { [params.IS_MONTHLY_FREQ]: hasSecondRent(record) });
    navigation.push(routes.NEAR_BY_EXPAND_LIST_VIEW, {
      propertyId: view.id,
      kmsValue: distance,
      firstPage: found,
    });
  };
  return (
    <RailSection
      testID="nearbySection"
      title={strings('nrp_lrp.nearbyPropertiesWithin')}
      action={<PropertiesWithinRadius propertyId={view.id} kmsValue={distance} onApply={setDistance} />}
      found={found}
      isLoading={!failed}
      parentScreen={consts.PDP_PAGE}
      onOpen={anchors?.scrollToTop}
      onSeeAll={seeAll}
    />
  );
}
