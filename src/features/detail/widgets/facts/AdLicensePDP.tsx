import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { Badge } from '#/components/notices/Badge';
import { Bubble } from '#/components/notices/Bubble';
import { DetailSection } from '#/components/pages/DetailSection';
import { Picture } from '#/components/pictures/Picture';
import { QrCode } from '#/components/pictures/QrCode';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { DetailLister } from '#/domain/listing/detailRecord';
import { type BlockProps, useTrackDetail } from '#/features/listings/openListing';
import { isPage } from '#/platform/phoneTypes';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { testIds } from '#/services/names/testIds';
import { useWebLink } from '#/services/navigation';
import { isRTL, strings } from '#/services/texts';
import { referenceLine } from './updates';

type OwnerProps = { owner: DetailLister };

/** Around an advertiser's logo. White ones without a ground of their own show on this, too. */
export const logoFrame: ViewStyle = {
  overflow: 'hidden',
  borderWidth: 1,
  borderRadius: 12,
  borderColor: tone.edge,
  backgroundColor: tone.edge,
};

export function Advertiser({ owner }: OwnerProps) {
  const role = isRTL() ? owner.arUserRole : owner.enUserRole;
  const brand = owner.brand || owner.brandName || owner.managedBy;
  if (!role && !brand) return null;
  return (
    <View style={styles.advertiser}>
      {owner.cmpLogoUrl ? (
        <View>
          <Picture source={{ uri: owner.cmpLogoUrl }} size={48} fit="contain" style={logoFrame} />
          {owner.crownIco ? (
            <View style={styles.crown}>
              <Picture source={{ uri: owner.crownIco }} size={16} />
            </View>
          ) : null}
        </View>
      ) : null}
      <View style={styles.words}>
        {role ? (
          <View style={styles.row}>
            <Text style={styles.quiet}>{strings('zozi.listedBy')}</Text>
            <Badge text={role} />
          </View>
        ) : null}
        {brand ? (
          <Text numberOfLines={2} style={styles.strong}>
            {brand}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

/** The server alone decides whether the licence has expired; its date is shown as received. */
function Licence({ owner }: OwnerProps) {
  const { zoziAdvLicNo, licenseExpired, falExpiryDate, falLicenseUrl = '' } = owner;
  const trackDetail = useTrackDetail();
  const openLink = useWebLink();
  const navigateToLink = () => {
    trackDetail(events.AD_LIC_CLICKED, { [params.AD_LIC_QR_EXIST]: true });
    openLink(falLicenseUrl);
  };
  const facts = (
    <View style={styles.words}>
      <Text style={styles.quiet}>{strings('zozi.zoziLicenceNo')}</Text>
      <View style={styles.row}>
        <Text style={styles.strong}>{zoziAdvLicNo}</Text>
        <Badge
          look={licenseExpired ? 'red' : 'green'}
          text={strings(licenseExpired ? 'zozi.expired' : 'rentalContract.active')}
        />
      </View>
      {falExpiryDate ? (
        <Text
          style={styles.quiet}
        >{`${strings(licenseExpired ? 'zozi.expiredOn' : 'zozi.expiringOn')} ${falExpiryDate}`}</Text>
      ) : null}
    </View>
  );
  if (!isPage(falLicenseUrl)) return <View style={styles.box}>{facts}</View>;
  return (
    <Touch role="link" onPress={navigateToLink} style={styles.box}>
      {facts}
      <QrCode text={falLicenseUrl} size={72} testID={testIds.QR_BTN} />
    </Touch>
  );
}

/** Who advertises the listing, and under which licences of the regulator. */
export function AdLicensePDP({ listing: { record } }: BlockProps) {
  const owner = record.propertyOwner ?? {};
  return (
    <DetailSection title={strings('zozi.advertiser')}>
      <Advertiser owner={owner} />
      {owner.falLicenseNumber ? (
        <View style={styles.row}>
          <Text style={styles.quiet}>{strings('zozi.falLicenseNo')}</Text>
          <Text style={styles.number}>{owner.falLicenseNumber}</Text>
          <Bubble text={strings('zozi.zoziToolTipTxt')} anchorStyle={styles.centred} />
        </View>
      ) : null}
      <Text style={styles.quiet}>{referenceLine(record.listingReference, record.updatedAt)}</Text>
      {owner.zoziAdvLicNo ? <Licence owner={owner} /> : null}
    </DetailSection>
  );
}

const styles = StyleSheet.create({
  advertiser: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  crown: { position: 'absolute', top: -6, end: -5 },
  words: { flex: 1, gap: 4 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: 16,
    backgroundColor: tone.page,
  },
  strong: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium() },
  centred: { alignSelf: 'center' },
  number: fonts.fontFamilySemiBold(),
  quiet: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
});
