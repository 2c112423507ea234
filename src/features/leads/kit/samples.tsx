import { DISTRICTS, HOME, type Sample, say } from '#/components/samples';
import { listingView } from '#/domain/listing/listing';
import type { ListingInfo, ListingRecord } from '#/domain/listing/listingRecord';
import type { OpenListing } from '#/features/listings/openListing';
import { consts } from '#/services/names/consts';
import { listingStatus } from '#/services/names/listingStatus';
import { SellerInfo } from '../widgets/afterLead/SellerInfo';
import { SimilarSuccessProperties } from '../widgets/afterLead/SimilarSuccessProperties';
import { ContactBar } from '../widgets/ContactBar';
import { ContactLayout } from '../widgets/ContactLayout';
import { BrokerLogoAndInfo } from './BrokerLogoAndInfo';

const advertiser = { name: say('دار النخيل', 'Palm House'), phone: '501234567', whatsApp: '501234567' };
const TYPES: { [K in OpenListing['kind']]?: number } = {
  project: consts.PROPERTY_COMPOUND_TYPE_ID,
  plan: consts.PROPERTY_MUHAKATAT_TYPE_ID,
};

function open(kind: OpenListing['kind'], own?: ListingInfo, more?: Partial<ListingRecord>): OpenListing {
  const price = { conversionPrice: 2_450_000, conversionUnit: say('ر.س', 'SAR') };
  const info = { title: HOME, address: DISTRICTS[0], propertyFor: consts.PROPERTY_BUY, ...price, ...own };
  const record = {
    id: 1,
    propIdentityTypeId: TYPES[kind] ?? consts.PROPERTY_TYPE_ID,
    propertyInfo: info,
    projectInfo: info,
    propertyOwner: advertiser,
    contactDetails: advertiser,
    ...more,
  };
  const view = listingView(record, kind === 'unit' || kind === 'plot' ? { kind, parent: 9 } : undefined);
  const place = { screen: consts.PDP_PAGE };
  return { view, record, kind, place, ready: true, isAbroad: false, isSimilar: false, gallery: {} };
}

const home = open('property');
const noNumber = { propertyOwner: {} };

const WIDE = {
  'ContactBar: a property': <ContactBar listing={home} />,
  'ContactBar: sold': (
    <ContactBar listing={open('property', { statusTypeId: listingStatus.TAB_TYPE_SOLDID })} />
  ),
  'ContactBar: a sale without a licence': <ContactBar listing={open('property', {}, noNumber)} />,
  'ContactBar: a rental without a licence': (
    <ContactBar listing={open('property', { propertyFor: consts.PROPERTY_RENT }, noNumber)} />
  ),
  'ContactBar: a unit to reserve': <ContactBar listing={open('unit')} reservation={{ isReservable: true }} />,
  'ContactBar: a plan that we manage': (
    <ContactBar listing={open('plan', { managedById: consts.SELVAR_MANAGED_PROPERTY })} />
  ),
  'ContactBar: a plot before reservations open': <ContactBar listing={open('plot')} />,
  'ContactBar: a reserved plot': <ContactBar listing={open('plot')} reservation={{ reservedBy: 'other' }} />,
  'ContactLayout: opens the WhatsApp sheet': <ContactLayout listing={home} />,
  'ContactLayout: opens the viewing form': <ContactLayout listing={open('project')} />,
  SellerInfo: <SellerInfo view={home.view} isRCB={false} />,
  SimilarSuccessProperties: (
    <SimilarSuccessProperties
      listings={[2, 3, 4].map(id => ({ ...home.record, id }))}
      contacted={home.view}
      isRCB={false}
    />
  ),
};

export const samples: Sample[] = [
  ...Object.entries(WIDE).map(([name, element]) => ({ name, element, isWide: true })),
  { name: 'BrokerLogoAndInfo', element: <BrokerLogoAndInfo view={home.view} /> },
];
