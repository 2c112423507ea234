import type { ListingParams } from '#/domain/content/doors';
import type { Id } from '#/domain/listing/listingRecord';
import { detailPageEvents } from '#/domain/listing/pageEvents';
import { ContactBar } from '#/features/leads/widgets/ContactBar';
import {
  fetchAdditionalInfo,
  fetchAmenities,
  fetchPriceChart,
  fetchPropertyDetail,
  fetchSimilarDetail,
  type ListingData,
} from '#/features/listings/state/detail/actions';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import type { ScreenProps } from '#/services/screens';
import { propertyBlocks } from '../propertyBlocks';
import { useOpenListing } from '../useOpenListing';
import { usePageLoaded } from '../usePageLoaded';
import { useSeen } from '../useSeen';
import { useSimilarLink } from '../useSimilarLink';
import { DetailPage } from '../widgets/DetailPage';
import { useReport } from '../widgets/report/Report';

const extras = (propertyId: Id, { amenities }: ListingData, signal: AbortSignal) =>
  amenities ? [] : [fetchAmenities({ propertyId, signal })];
const later = (propertyId: Id, { chart, additional }: ListingData) => [
  ...(chart ? [] : [fetchPriceChart({ propertyId })]),
  ...(additional ? [] : [fetchAdditionalInfo({ propertyId })]),
];

function Property({ params, isSimilar }: { params: Partial<ListingParams>; isSimilar: boolean }) {
  const { id, card, parentScreen, previous_screen, isEnableNextPrev, position } = params;
  const opened = useOpenListing('property', id, {
    place: {
      screen: parentScreen === consts.INTERNATIONAL_PAGE ? parentScreen : consts.PDP_PAGE,
      previous: previous_screen ?? parentScreen,
      source: consts.PDP,
    },
    request: propertyId => (isSimilar ? fetchSimilarDetail : fetchPropertyDetail)({ propertyId }),
    extras,
    later,
    eventsOf: ({ record, gallery }) => detailPageEvents(record, parentScreen, gallery),
    card,
    isSimilar,
  });
  usePageLoaded(opened.listing, opened.eventData, params);
  useSeen(opened.listing);
  useSimilarLink(opened, params);
  const report = useReport(opened.listing);
  return (
    <DetailPage
      header={{ menu: [report.entry] }}
      opened={opened}
      isEnableNextPrev={isEnableNextPrev}
      position={position}
      blocks={propertyBlocks}
      bar={ContactBar}
    >
      {report.sheet}
    </DetailPage>
  );
}

type Route = 'PROPERTY_DETAIL_PAGE_ROUTE' | 'DETAIL_SIMILAR_PROPERTY_PAGE_ROUTE';

/** The page of a property, also of one opened from another's similar or nearby listings. */
export function PropertyDetailPage({ route }: ScreenProps<Route>) {
  const params: Partial<ListingParams> = route?.params?.params ?? {};
  const isSimilar = route?.name === routes.DETAIL_SIMILAR_PROPERTY_PAGE_ROUTE;
  return <Property key={params.id} params={params} isSimilar={isSimilar} />;
}
