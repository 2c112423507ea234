import { ICONOGRAPHY } from '#/components/assets/iconography';
import { DISTRICTS, HOME, LONG, type Sample, say } from '#/components/samples';
import { tone } from '#/components/theme/colors';
import type { DetailRecord } from '#/domain/listing/detailRecord';
import { listingView } from '#/domain/listing/listing';
import { ToolTip } from '#/features/banners/widgets/ToolTip';
import type { OpenListing } from '#/features/listings/openListing';
import { consts } from '#/services/names/consts';
import { PropertyDescriptionWidget } from '../widgets/facts/descriptions';
import { ZoziWidget } from '../widgets/facts/managedBy';
import { OtherChargesToolTip } from '../widgets/facts/OtherChargesToolTip';
import { PropertyAmenity } from '../widgets/facts/PropertyAmenity';
import { DeedWarnings } from '../widgets/facts/PropertyVerficationWidget';
import { ViewHtml } from '../widgets/ViewHtml';
import { DetailProperty } from './DetailProperty';
import { ListImageView, PropertyMoreDetail } from './lists';
import { DisclaimerWidget, TextView } from './plainTexts';
import { VisitProperty } from './VisitProperty';

const VILLA = say('فيلا', 'Villa');
const DEVELOPER = say('دار النخيل', 'Palm House');
const info = {
  title: HOME,
  address: DISTRICTS[0],
  propertySubType: VILLA,
  description: `${LONG} ${LONG}`,
  managedById: consts.SELVAR_MANAGED_PROPERTY,
  unitTypes: [{ id: 1, name: VILLA }],
  tags: [{ type: 'verified' }],
  amenities: [{ name: say('حديقة', 'Garden'), iconClass: ICONOGRAPHY.GARDEN }],
  fittings: [{ name: say('مطبخ مجهز', 'Fitted kitchen'), iconClass: ICONOGRAPHY.FITTED_KITCHEN }],
};
const record: DetailRecord = {
  id: 1,
  managedById: consts.SELVAR_MANAGED_PROPERTY,
  listingReference: 'SV-100001',
  refNo: 'SV-200001',
  updatedAt: '2026-01-15T09:00:00Z',
  propertyInfo: info,
  projectInfo: info,
  propertyOwner: { zoziAdvertiserNumber: '4100001', zoziAuthorizationNumber: '6200001' },
  developerInfo: { name: DEVELOPER },
  contactDetails: { name: DEVELOPER, seller: DEVELOPER },
  attributes: [
    { key: consts.BEDROOMS_NO, value: 5, iconClass: ICONOGRAPHY.BEDROOM, name: say('غرف النوم', 'Bedrooms') },
  ],
};

const open = (view: OpenListing['view']): OpenListing => ({
  view,
  record,
  kind: view.kind,
  place: { screen: consts.PDP_PAGE },
  gallery: {},
  ready: true,
  isAbroad: false,
  isSimilar: false,
  additional: { additionalInfo: [{ label: say('المساحة', 'Area'), value: 420, unit: say(' م²', ' m²') }] },
});
const home = open(listingView(record));
const project = open(listingView({ ...record, propIdentityTypeId: consts.PROPERTY_COMPOUND_TYPE_ID }));
const auction = open(listingView(record, { kind: 'auction', parent: 71 }));
const won = {
  statusMessage: say('رسا عليك المزاد', 'You won the auction'),
  statusColor: [tone.greenDeep, tone.green],
  pricedata: '5,000',
  win: true,
} as const;
const deed = {
  wathiq: { isCondtrained: true, isHalt: true, isTestament: true, isPawned: true },
  zozi: { isPawned: true, obligationsOnTheProperty: say('رهن لبنك', 'Pledged to a bank') },
};

const sections = {
  'information of a project': <PropertyAmenity listing={project} hasTitle />,
  'information of an auction': (
    <PropertyAmenity listing={auction} hasTitle btnData={won} onPress={() => {}} />
  ),
  'ZoziWidget of a home': <ZoziWidget listing={home} />,
  'ZoziWidget of a project': <ZoziWidget listing={project} />,
  PropertyDescriptionWidget: <PropertyDescriptionWidget listing={home} onSeeMore={() => {}} />,
  DisclaimerWidget: <DisclaimerWidget title={say('إخلاء المسؤولية', 'Disclaimer')} source={LONG} />,
  'DetailProperty of a project': <DetailProperty listing={project} pricePerMetre={4200} />,
  ListImageView: <ListImageView listing={home} />,
  PropertyMoreDetail: <PropertyMoreDetail listing={home} />,
};

/** The blocks, and the forms of blocks, that a property's page doesn't show. */
export const samples: Sample[] = [
  { name: 'VisitProperty', isWide: true, element: <VisitProperty listing={home} /> },
  ...Object.entries(sections).map(([name, element]) => ({ name, element, isWide: true })),
  { name: 'TextView, collapsed', element: <TextView amenityDesc={LONG.repeat(6)} expanded={false} /> },
  {
    name: 'ViewHtml in one line',
    element: (
      <ViewHtml
        isHtml
        HeightLightText={12}
        simpleText={say('شخصًا يشاهدون هذا العقار', 'people are viewing this')}
        buttonText={say('تواصل الآن', 'Get in touch')}
        onCallPress={() => {}}
      />
    ),
  },
  { name: 'DeedWarnings', element: <DeedWarnings status={deed} /> },
  {
    name: 'OtherChargesToolTip',
    element: <OtherChargesToolTip otherCharges={{ securityDesposit: 3000 }} title={LONG} />,
  },
  { name: 'ToolTip with the requirement hint', element: <ToolTip isMatchmaker toolTipMsg={HOME} /> },
];
