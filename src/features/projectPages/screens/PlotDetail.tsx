import type { PlotParams } from '#/domain/development/params';
import { detailPageEvents } from '#/domain/listing/pageEvents';
import { useOpenListing } from '#/features/detail/useOpenListing';
import { useSeen } from '#/features/detail/useSeen';
import { DetailPage } from '#/features/detail/widgets/DetailPage';
import {
  fetchMuhakatatPlotAmenitiesDetail,
  fetchMuhakatatPlotDetail,
  fetchMuhakatatPlotGalleryDetail,
} from '#/features/developments/state/plan';
import { useLoadParent } from '#/features/developments/useParent';
import { consts } from '#/services/names/consts';
import type { ScreenProps } from '#/services/screens';
import { plotBlocks } from '../blocks';
import { usePlanScreen } from '../usePlanScreen';
import { ChildBar } from '../widgets/bars';

function Plot({
  id,
  compoundId: muhakatatId = '',
  card,
  parentScreen,
  isFromPlotDeeplink,
}: Partial<PlotParams>) {
  const opened = useOpenListing('plot', id, {
    place: { screen: consts.PDP_PLOT, previous: parentScreen },
    request: propertyId => fetchMuhakatatPlotDetail({ propertyId, muhakatatId }),
    extras: (propertyId, { gallery, amenities }) => [
      ...(gallery ? [] : [fetchMuhakatatPlotGalleryDetail({ propertyId, muhakatatId })]),
      ...(amenities ? [] : [fetchMuhakatatPlotAmenitiesDetail({ propertyId, muhakatatId })]),
    ],
    eventsOf: ({ record, gallery }) => detailPageEvents(record, parentScreen, gallery, consts.MDP_P),
    card,
    parent: muhakatatId,
    isLive: true,
  });
  useLoadParent('plan', muhakatatId);
  usePlanScreen(consts.PDP_PLOT);
  useSeen(opened.listing);
  const parent = {
    id: muhakatatId,
    propIdentityTypeId: consts.PROPERTY_MUHAKATAT_TYPE_ID,
    propertyFor: opened.listing?.view.info.propertyFor,
  };
  return (
    <DetailPage
      header={{ saving: { parent } }}
      opened={opened}
      blocks={plotBlocks}
      bar={ChildBar}
      isFromPlotDeeplink={isFromPlotDeeplink}
    />
  );
}

export function PlotDetail({ route }: ScreenProps<'PLOT_DETAIL_PAGE'>) {
  const params = route?.params?.params;
  return <Plot key={params?.id} {...params} />;
}
