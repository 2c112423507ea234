import type { ListingParams } from '#/domain/content/doors';
import { compoundDetailEvents } from '#/domain/listing/pageEvents';
import { useOpenListing } from '#/features/detail/useOpenListing';
import { useSeen } from '#/features/detail/useSeen';
import { DetailPage } from '#/features/detail/widgets/DetailPage';
import { useReport } from '#/features/detail/widgets/report/Report';
import {
  fetchCompoundAmenitiesDetail,
  fetchCompoundGalleryDetail,
  fetchRevampCompoundDetail,
} from '#/features/developments/state/project';
import { ContactBar } from '#/features/leads/widgets/ContactBar';
import { consts } from '#/services/names/consts';
import type { ScreenProps } from '#/services/screens';
import { projectBlocks } from '../blocks';
import { useLoadedChildren } from '../useLoadedChildren';

function Project({
  id,
  card,
  parentScreen,
  previous_screen,
  isEnableNextPrev,
  position,
}: Partial<ListingParams>) {
  const opened = useOpenListing('project', id, {
    place: { screen: consts.CDP_PAGE, previous: previous_screen ?? parentScreen },
    request: propertyId => fetchRevampCompoundDetail({ propertyId }),
    extras: (propertyId, { gallery, amenities }) => [
      ...(gallery ? [] : [fetchCompoundGalleryDetail({ propertyId })]),
      ...(amenities ? [] : [fetchCompoundAmenitiesDetail({ propertyId })]),
    ],
    eventsOf: ({ record, gallery }) => compoundDetailEvents(record, parentScreen, gallery),
    card,
    isLive: true,
  });
  useSeen(opened.listing);
  const report = useReport(opened.listing);
  const children = useLoadedChildren('unit');
  return (
    <DetailPage
      header={{ menu: [report.entry], saving: { children } }}
      opened={opened}
      isEnableNextPrev={isEnableNextPrev}
      position={position}
      blocks={projectBlocks}
      bar={ContactBar}
    >
      {report.sheet}
    </DetailPage>
  );
}

export function CompoundDetailPage({ route }: ScreenProps<'COMPOUND_DETAIL_PAGE_ROUTE'>) {
  const params = route?.params?.params;
  return <Project key={params?.id} {...params} />;
}
