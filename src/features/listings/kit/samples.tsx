import { useState } from 'react';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { DISTRICTS, HOME, type Sample, say } from '#/components/samples';
import { listingView } from '#/domain/listing/listing';
import type { ListingInfo, ListingRecord } from '#/domain/listing/listingRecord';
import { consts } from '#/services/names/consts';
import { listingStatus } from '#/services/names/listingStatus';
import { PropertySimilarCard } from '../widgets/PropertyRail';
import { ClassicCard } from './ClassicCard';

const SAR = say('ر.س', 'SAR');
const advertiser = { name: say('دار النخيل', 'Palm House'), phone: '501234567', whatsApp: '501234567' };
const info = { title: HOME, address: DISTRICTS[0], conversionUnit: SAR, conversionPrice: 2_450_000 };

const home = (own: ListingInfo, record?: Partial<ListingRecord>): ListingRecord => ({
  id: 1,
  propIdentityTypeId: consts.PROPERTY_TYPE_ID,
  propertyInfo: { ...info, propertyFor: consts.PROPERTY_BUY, propertySubType: say('فيلا', 'Villa'), ...own },
  propertyOwner: advertiser,
  attributes: [
    { key: consts.BEDROOMS_NO, value: 5, iconClass: ICONOGRAPHY.BEDROOM, name: say('غرف النوم', 'Bedrooms') },
  ],
  ...record,
});
const rent = (amount: number) => ({ amount, enCurrencyType: SAR, arCurrencyType: SAR });

const RECORDS: Record<string, ListingRecord> = {
  'featured and verified': home(
    {},
    { packageData: { subsPkg: consts.PREMIUM_TAG }, isVerified: true, roiPrediction: 12, distance: 1.4 },
  ),
  sold: home({ statusTypeId: listingStatus.TAB_TYPE_SOLDID }, { isVerified: true }),
  'two rents, from a company': home(
    { propertyFor: consts.PROPERTY_RENT, rentFreq: { yearly: rent(90_000), monthly: rent(8000) } },
    { propertyOwner: { ...advertiser, cmpLogoUrl: 'logo' } },
  ),
  'no WhatsApp number': home({}, { propertyOwner: {} }),
  'project for rent': {
    id: 2,
    propIdentityTypeId: consts.PROPERTY_COMPOUND_TYPE_ID,
    projectInfo: {
      ...info,
      title: say('واحة النخيل', 'Palm Oasis'),
      propertyFor: consts.PROPERTY_RENT,
      conversionPrice: 75_000,
    },
    contactDetails: advertiser,
  },
};

const classicCards = Object.entries(RECORDS).map(([name, record]) => ({
  name: `ClassicCard: ${name}`,
  element: <ClassicCard view={listingView(record)} place={{ screen: consts.SRP_LIST_PAGE }} />,
}));

const PURPOSES = [
  { id: consts.PROPERTY_BUY, propertyTitle: 'profileRevamp.buy', count: 12 },
  { id: consts.PROPERTY_RENT, propertyTitle: 'profileRevamp.rent', count: 3 },
] as const;

function RailWithToggle() {
  const [chosen, onChoose] = useState<string>(consts.PROPERTY_BUY);
  return (
    <PropertySimilarCard
      heading={say('المحفوظات', 'Saved')}
      data={Object.values(RECORDS).filter(record => listingView(record).info.propertyFor === chosen)}
      parentScreen={consts.HOME_SCREEN_PAGE}
      toggle={{ options: PURPOSES, chosen, onChoose }}
    />
  );
}

export const samples: Sample[] = [
  ...classicCards,
  { name: 'PropertySimilarCard', element: <RailWithToggle />, isWide: true },
];
