/*
 * Shows one listing's status, reference and notes in a full-screen view that only reads its data.
 * `MessageSection` draws the upper part: the coloured badge, the title, the reference and
 * sometimes the sub-user. `Notes` draws the rest and picks what to show by status, with
 * `expiryNote` supplying the text for a listing about to expire. The expiry alert takes precedence
 * over the status in the badge's text and colour.
 */
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Badge } from '#/components/notices/Badge';
import { Notice } from '#/components/notices/Notice';
import { Page, PageBody } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Divider } from '#/components/words/Divider';
import { RichText } from '#/components/words/RichText';
import { Text } from '#/components/words/Text';
import { commentsLabel, hasNote, occupiedLines } from '#/domain/myListings/card';
import type { MyListing, TabHeaderEntry } from '#/domain/myListings/records';
import { isRTL } from '#/platform/direction';
import { formateDate, getDateTimeFormat } from '#/services/dates';
import { listingStatus } from '#/services/names/listingStatus';
import { strings } from '#/services/texts';
import { getBackgroundColor } from '../statusColours';
import { FullScreen, FullScreenHead } from './FullScreen';

const { TAB_TYPE_ACTIVE, TAB_TYPE_EXPIRED, TAB_TYPE_REJECTED, TAB_TYPE_SOLD_RENTED } = listingStatus;

/**
 * `headers` serves only to find the badge's label, and isn't needed when the expiry alert is set.
 */
type Props = { item: MyListing; headers: readonly TabHeaderEntry[]; onClose: () => void };

/** A listing's status and the notes that the back end attaches to it. */
export function MessageSection({ item, headers, onClose }: Props) {
  const { general, isExpiringAlert } = item;
  // A missing status becomes NaN, which equals no status: the badge then turns quiet and the
  // sub-user is left out.
  const status = Number(general?.subStatusTypeId);
  // An active listing about to expire gets the colour of an expired one instead of green. The
  // fallback covers statuses without a colour, such as drafts.
  const color = getBackgroundColor(isExpiringAlert ? TAB_TYPE_EXPIRED : status) ?? tone.quiet;
  // The sub-user is named only on active and on sold or rented listings. Elsewhere `subUser` is
  // false, and an absent or empty name hides the line as well.
  const isHeld = status === TAB_TYPE_ACTIVE || status === TAB_TYPE_SOLD_RENTED;
  const subUser = isHeld && item.userInfo?.subuser?.fullName;
  const title = strings('postProperty.item.comments');
  return (
    <FullScreen closesWhenLeft label={title} onClose={onClose}>
      <Page>
        <FullScreenHead title={title} onClose={onClose} />
        <PageBody isLast>
          <View style={styles.lines}>
            <Badge
              look="white"
              text={isExpiringAlert ? strings('postProperty.item.expirySoon') : commentsLabel(headers, item)}
              style={[styles.badge, { borderColor: color }]}
              textStyle={{ color }}
            />
            <Text style={styles.title}>{item.title}</Text>
            <Text style={styles.quiet}>
              {strings('postProperty.success.propertyId')}: {general?.listingReference}
            </Text>
            {subUser ? (
              <Text style={styles.quiet}>
                {strings('postProperty.item.subuser')}: {subUser}
              </Text>
            ) : null}
          </View>
          <Divider />
          <Notes item={item} />
        </PageBody>
      </Page>
    </FullScreen>
  );
}

/**
 * Puts the date in brackets after the days left, in the shape '5 days (on 3rd May 2030)'.
 * Right-to-left layouts use another date format. Without an expiry date the text is empty.
 */
function expiryNote({ expiredAt, general }: MyListing) {
  if (!expiredAt) return '';
  const date = isRTL() ? getDateTimeFormat(expiredAt) : formateDate(expiredAt, 'Do MMM YYYY');
  return `${general?.expiredDays ?? ''} (${strings('postProperty.item.on')} ${date})`;
}

function Notes({ item }: { item: MyListing }) {
  // Returning here means that the code below can assume there is something to show.
  if (!hasNote(item)) return <Text style={styles.quiet}>{strings('postProperty.item.noComments')}</Text>;
  // The back end's `status` is an object with the reason and its date; it is renamed because
  // `status` below is the numeric one.
  const { subStatusTypeId, occupiedDays, status: comment } = item.general ?? {};
  const status = Number(subStatusTypeId);
  // Split for any status, hence the fallback to an empty string, but shown only for a sold or
  // rented listing that has `occupiedDays`.
  const [phrase, detail] = occupiedLines(occupiedDays ?? '');
  // Up to two blocks appear: a status-specific line, then the reason. A rejected listing, for
  // instance, shows the date and then the reason. For an active listing about to expire the
  // warning replaces the reason; with the alert on another status, the reason is still shown.
  return (
    <View style={styles.lines}>
      {status === TAB_TYPE_SOLD_RENTED && occupiedDays ? <Notice title={phrase} text={detail} /> : null}
      {status === TAB_TYPE_REJECTED ? (
        <Text style={styles.quiet}>{formateDate(comment?.reasonDate, 'hh:mm,  Do MMMM YYYY')}</Text>
      ) : null}
      {item.isExpiringAlert && status === TAB_TYPE_ACTIVE ? (
        <Notice look="warning" icon={ICONOGRAPHY.CLOCK} text={expiryNote(item)} />
      ) : (
        <RichText markup={comment?.reason} textStyle={styles.reason} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 8 },
  badge: { borderWidth: 1 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge() },
  quiet: { color: tone.quiet },
  reason: { ...fontSize.fontSizeMedium(), lineHeight: 24 },
});
