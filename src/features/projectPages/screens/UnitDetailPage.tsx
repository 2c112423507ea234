import type { UnitParams } from '#/domain/development/params';
import { RevampUnitDetailEvents } from '#/domain/listing/pageEvents';
import { useOpenListing } from '#/features/detail/useOpenListing';
import { useSeen } from '#/features/detail/useSeen';
import { DetailPage } from '#/features/detail/widgets/DetailPage';
import { fetchRevampUnitDetail, fetchUnitGalleryDetail } from '#/features/developments/state/project';
import { useLoadParent, useProject } from '#/features/developments/useParent';
import { consts } from '#/services/names/consts';
import type { ScreenProps } from '#/services/screens';
import { unitBlocks } from '../blocks';
import { ChildBar } from '../widgets/bars';

function Unit({ id, compoundId = '', card, parentScreen }: Partial<UnitParams>) {
  const opened = useOpenListing('unit', id, {
    place: { screen: consts.UDP_PAGE, previous: parentScreen },
    request: propertyId => fetchRevampUnitDetail({ propertyId, compoundId }),
    extras: (propertyId, { gallery }) =>
      gallery ? [] : [fetchUnitGalleryDetail({ propertyId, compoundId })],
    eventsOf: ({ record, gallery }) => RevampUnitDetailEvents(record, consts.UDP_PAGE, compoundId, gallery),
    card,
    parent: compoundId,
    isLive: true,
  });
  useLoadParent('project', compoundId);
  useSeen(opened.listing);
  const project = useProject(compoundId);
  const parent = {
    id: compoundId,
    propIdentityTypeId: consts.PROPERTY_COMPOUND_TYPE_ID,
    // A project for sale may have units for rent.
    propertyFor: project?.projectInfo?.propertyFor ?? opened.listing?.view.info.propertyFor,
  };
  return <DetailPage header={{ saving: { parent } }} opened={opened} blocks={unitBlocks} bar={ChildBar} />;
}

export function UnitDetailPage({ route }: ScreenProps<'UNIT_DETAIL_PAGE_ROUTE'>) {
  const params = route?.params?.params;
  return <Unit key={params?.id} {...params} />;
}
