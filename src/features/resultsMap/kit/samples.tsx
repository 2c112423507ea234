import { DISTRICTS, HOME, type Sample, say } from '#/components/samples';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { PartnerChip } from '#/features/banners/widgets/PartnerChip';
import { SinglePropertyCardFeaturedPlus } from '#/features/listings/widgets/lying/SinglePropertyCardFeaturedPlus';
import { consts } from '#/services/names/consts';
import { listingStatus } from '#/services/names/listingStatus';
import { MapBoxSinglePropertyCard, MapSinglePropertyCard } from '../widgets/mapCards';

const contact = { phone: '501234567', whatsApp: '501234567' };
const info = {
  title: HOME,
  address: DISTRICTS[0],
  propertyFor: consts.PROPERTY_BUY,
  conversionPrice: 2_450_000,
};
const villa: ListingRecord = {
  id: 1,
  propIdentityTypeId: consts.PROPERTY_TYPE_ID,
  isVerified: true,
  ageOfListing: say('قبل يومين', '2 days ago'),
  propertyInfo: info,
  propertyOwner: contact,
  attributes: [
    { key: consts.BEDROOMS_NO, value: 5, iconClass: 'bedroom', name: say('غرف النوم', 'Bedrooms') },
    { key: consts.BUITL_UP_AREA, value: 420, unit: say('م²', 'm²'), iconClass: 'land-area' },
  ],
};
const premiumProject: ListingRecord = {
  id: 2,
  propIdentityTypeId: consts.PROPERTY_COMPOUND_TYPE_ID,
  packageData: { subsPkg: consts.PREMIUM_LISTING_COMPOUND },
  projectInfo: {
    title: say('واحة النخيل', 'Palm Oasis'),
    address: DISTRICTS[1],
    conversionPriceMin: 1_200_000,
    conversionPriceMax: 2_600_000,
  },
  contactDetails: contact,
};

const overMap = { purpose: consts.PROPERTY_BUY, onClose: () => undefined };
const RECORDS = {
  villa,
  sold: { ...villa, propertyInfo: { ...info, statusTypeId: listingStatus.TAB_TYPE_SOLDID } },
  'no WhatsApp number': { ...villa, propertyOwner: {} },
  'premium project': premiumProject,
};

export const samples: Sample[] = [
  ...Object.entries(RECORDS).map(([name, item]) => ({
    name: `MapBoxSinglePropertyCard: ${name}`,
    element: <MapBoxSinglePropertyCard item={item} {...overMap} />,
  })),
  {
    name: 'MapSinglePropertyCard',
    element: (
      <MapSinglePropertyCard item={{ ...villa, managedById: consts.SELVAR_MANAGED_PROPERTY }} {...overMap} />
    ),
  },
  {
    name: 'SinglePropertyCardFeaturedPlus: home pop-up',
    element: <SinglePropertyCardFeaturedPlus item={villa} isHomeScreen currentCardVisible={1} />,
  },
  { name: 'PartnerChip: mortgage', element: <PartnerChip partner="mortgage" /> },
  { name: 'PartnerChip: rent', element: <PartnerChip partner="rent" /> },
];
