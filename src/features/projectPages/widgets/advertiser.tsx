import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { DetailSection } from '#/components/pages/DetailSection';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Fold } from '#/components/words/Fold';
import { Text } from '#/components/words/Text';
import type { ProjectRecord } from '#/domain/development/records';
import { getIconUrl } from '#/domain/listing/media';
import { PageAnchors } from '#/features/detail/scroll';
import { Advertiser, logoFrame } from '#/features/detail/widgets/facts/AdLicensePDP';
import { markupOf } from '#/features/detail/widgets/facts/descriptions';
import { referenceLine } from '#/features/detail/widgets/facts/updates';
import type { BlockProps } from '#/features/listings/openListing';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

/** Who advertises a project or a plot, with its reference and its advertising licence. */
export function AdLicensePDPCDP({ listing: { view, record } }: BlockProps) {
  const { contactDetails: contact = {}, propertyOwner = {} }: ProjectRecord = record;
  const owner = view.isWhole
    ? { ...contact, enUserRole: contact.roleNameEn, arUserRole: contact.roleNameAr }
    : propertyOwner;
  const reference = view.isWhole ? contact.referenceNo : record.listingReference;
  return (
    <DetailSection testID="adLicence">
      <Advertiser owner={owner} />
      <Text style={styles.quiet}>{referenceLine(reference, record.updatedAt)}</Text>
      {owner.zoziAdvLicNo ? (
        <Text style={styles.quiet}>{`${strings('zozi.addLicenceNo')}: ${owner.zoziAdvLicNo}`}</Text>
      ) : null}
    </DetailSection>
  );
}

export function AboutDeveloper({ listing }: BlockProps) {
  const anchors = use(PageAnchors);
  const { developerInfo: { name, logo, about } = {} }: ProjectRecord = listing.record;
  if (!name && !about) return null;
  return (
    <DetailSection title={strings('compound.aboutDeveloper')}>
      <View style={styles.row}>
        {logo ? (
          <Picture source={{ uri: getIconUrl(logo) }} size={40} fit="contain" style={logoFrame} />
        ) : null}
        <Text style={styles.name}>{name}</Text>
      </View>
      {about ? (
        <Fold
          text={markupOf({ description: about })}
          limit={consts.MINIMUM_RENDER_CHARACTER_LENGHT}
          onFold={anchors?.scrollBy}
        />
      ) : null}
    </DetailSection>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), flex: 1 },
  quiet: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
});
