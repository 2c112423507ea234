import type { PlanParams } from '#/domain/development/params';
import { MuhkatatDetailEvents } from '#/domain/listing/pageEvents';
import { useOpenListing } from '#/features/detail/useOpenListing';
import { useSeen } from '#/features/detail/useSeen';
import { DetailPage } from '#/features/detail/widgets/DetailPage';
import { useReport } from '#/features/detail/widgets/report/Report';
import {
  fetchMuhakatatAmenitiesDetail,
  fetchMuhakatatDetail,
  fetchMuhakatatGalleryDetail,
} from '#/features/developments/state/plan';
import { consts } from '#/services/names/consts';
import type { ScreenProps } from '#/services/screens';
import { planBlocks } from '../blocks';
import { useLoadedChildren } from '../useLoadedChildren';
import { usePlanScreen } from '../usePlanScreen';
import { PlanBar } from '../widgets/bars';

function Plan({ id, card, previous_screen }: Partial<PlanParams>) {
  const opened = useOpenListing('plan', id, {
    place: { screen: consts.MDP_PAGE, previous: previous_screen },
    request: propertyId => fetchMuhakatatDetail({ propertyId, isPage: true }),
    extras: (propertyId, { gallery, amenities }) => [
      ...(gallery ? [] : [fetchMuhakatatGalleryDetail({ propertyId })]),
      ...(amenities ? [] : [fetchMuhakatatAmenitiesDetail({ propertyId })]),
    ],
    eventsOf: ({ record }) => MuhkatatDetailEvents(record),
    // A banner's record may lack the identity type, and would pass for a project.
    card: card && { ...card, propIdentityTypeId: consts.PROPERTY_MUHAKATAT_TYPE_ID },
    isLive: true,
  });
  usePlanScreen(consts.MDP_PAGE);
  useSeen(opened.listing);
  const report = useReport(opened.listing);
  const children = useLoadedChildren('plot');
  return (
    <DetailPage
      header={{ menu: [report.entry], saving: { children } }}
      opened={opened}
      blocks={planBlocks}
      bar={PlanBar}
    >
      {report.sheet}
    </DetailPage>
  );
}

export function MuhakatatDetail({ route }: ScreenProps<'MUHAKATAT_DETAIL_PAGE'>) {
  const param = route?.params?.param;
  return <Plan key={param?.id} {...param} />;
}
