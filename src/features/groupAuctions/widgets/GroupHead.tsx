import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { MEDIA_OVERLAP } from '#/components/pages/DetailSection';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { GroupRecord } from '#/domain/auction/groups';
import type { AuctionMedia } from '#/domain/listing/gallery';
import { MediaBlock } from '#/features/gallery/widgets/page/MediaBlock';
import { ItemWidget } from '#/features/gallery/widgets/page/tiles';
import type { BlockProps } from '#/features/listings/openListing';
import { getDateTimeFormat } from '#/services/dates';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

/** What the gallery knows of a group's page. */
const mediaOf = (group: GroupRecord, { view, gallery }: BlockProps['listing']): AuctionMedia => ({
  isGroupAuction: true,
  isZaRuva: true,
  auctionId: view.id,
  groupAuctionId: view.id,
  status: group.status,
  arabicGroupName: group.arabicGroupName,
  englishGroupName: group.englishGroupName,
  brochureState: gallery.brochure,
  attachmentsState: gallery.attachments,
});

/** Above the assets: the media of the group, what it is, and its documents. */
export function GroupHead({ listing, group }: BlockProps & { group: GroupRecord }) {
  const auction = mediaOf(group, listing);
  const { title, address } = listing.view.info;
  const time = timeOf(group);
  return (
    <>
      <MediaBlock listing={listing} auction={auction} />
      <View style={styles.sheet}>
        {title ? (
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
        ) : null}
        <Line glyph={ICONOGRAPHY.MAP_MARKER} text={address} />
        <Line glyph={ICONOGRAPHY.CALENDAR_MONTH} text={time} />
      </View>
      <ItemWidget listing={listing} auction={auction} />
    </>
  );
}

/** When the group starts, ends, has ended or was cancelled. */
function timeOf(group: GroupRecord) {
  const { status, isRejected, cancelDate, leftOverMs, leftOverServerMs = 0 } = group;
  const endDate = group.auctionDetails?.endDate;
  // Their sum may fall a moment short of the minute.
  const next = leftOverMs && Math.round((leftOverMs + leftOverServerMs) / 60_000) * 60_000;
  // A running group whose update was refused counts as one to come, but what comes next is its end.
  const isEnd = isRejected && Math.abs(Number(next) - Date.parse(endDate ?? '')) < 60_000;
  const [label, date] =
    status === consts.CANCEL
      ? [strings('zaruva.auctionCancelledOn'), cancelDate]
      : status === consts.PAST
        ? [strings('zaruva.auctionEndedOn'), endDate]
        : status === consts.LIVE
          ? [strings('zaruva.endsOn'), endDate]
          : [strings('zaruva.startsOn'), !isEnd && next];
  return date ? `${label} ${getDateTimeFormat(date, { withTime: true, auctionWords: true })}` : '';
}

const Line = ({ glyph, text }: { glyph: string; text?: string }) =>
  text ? (
    <View style={styles.line}>
      <Glyph name={glyph} size={18} color={tone.quiet} />
      <Text style={styles.text}>{text}</Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  sheet: {
    gap: 8,
    marginTop: -MEDIA_OVERLAP,
    paddingHorizontal: 16,
    paddingVertical: 20,
    borderTopStartRadius: MEDIA_OVERLAP,
    borderTopEndRadius: MEDIA_OVERLAP,
    backgroundColor: tone.white,
  },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraLarge() },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1, color: tone.slate },
});
