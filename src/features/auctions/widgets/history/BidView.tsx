/*
 * Draws one row of a bid history: the rank, the bidder with the age of the bid, and the price. The
 * first row also gets a badge whose bubble repeats the bid and adds commission and total. Bidder
 * and Price are used in both places, so the row and its bubble cannot drift apart in wording. The
 * list passes in the position of the person's own bid, which sets the highlight and the lines
 * between rows, while the mark on the name is decided for each bid.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Bubble } from '#/components/notices/Bubble';
import { useTick } from '#/components/pages/clocks';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Facts } from '#/components/words/Facts';
import { Text } from '#/components/words/Text';
import { formatBidTime, highestBidCost, isMine, perSqm } from '#/domain/auction/bids';
import type { AuctionRecord, Bid } from '#/domain/auction/records';
import { amountText, priceText } from '#/domain/money/money';
import { useUser } from '#/features/session/selectors';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { selectClockAhead } from '../../state/support';

type BidViewProps = {
  /**
   * Index and yourBidIndex must count from the same list, because the row compares them directly.
   */
  item: Bid;
  /** 0 is the highest bid. */
  index: number;
  /** Where the person's own highest bid stands; -1 when there is none. */
  yourBidIndex: number;
  /** For the assets of a group, which are sold online while others bid in a hall. */
  isGroupAuction?: boolean;
  /** Tells the commission, where it is known. */
  auction?: AuctionRecord;
};

/** One bid of a history. The highest has a badge that opens what it would cost. */
export function BidView({ item, index, yourBidIndex, isGroupAuction, auction }: BidViewProps) {
  const me = useUser();
  // An index is 0 or more, so a yourBidIndex of -1 highlights no row.
  const isHighlighted = index === yourBidIndex;
  // With the own bid at 3, rows 2, 3 and 4 lose their top line and row 5 keeps its own. The first
  // check stops row 0 from counting as a neighbour of -1.
  const isBesideOwn = yourBidIndex >= 0 && Math.abs(index - yourBidIndex) <= 1;
  return (
    <View style={[styles.row, index > 0 && !isBesideOwn && styles.ruled, isHighlighted && styles.own]}>
      <Text style={styles.rank}>{index + 1}</Text>
      <Bidder bid={item} isMine={isMine(item, me)} isOnline={isGroupAuction} />
      <View style={styles.price}>
        {index === 0 ? <HighestBid bid={item} auction={auction} /> : null}
        <Price bid={item} />
      </View>
    </View>
  );
}

type BidderProps = {
  bid: Bid;
  /**
   * Inside Bidder this flag hides the imported function of the same name. The bubble leaves it
   * out, so the name there is not marked as the person's own.
   */
  isMine?: boolean;
  /** Says that the bid was placed online. */
  isOnline?: boolean;
};

/** Who has bid, and when. */
function Bidder({ bid, isMine, isOnline }: BidderProps) {
  // A bid without a userId gets an empty label, and trim removes any space left at the ends of the
  // text.
  const name = strings('zaruva.bidder', { label: String(bid.userId ?? '') }).trim();
  return (
    <View style={styles.who}>
      <Text style={styles.name}>{isMine ? `${name} (${strings('auctionBid.you')})` : name}</Text>
      <View style={styles.facts}>
        <BidTime createdAt={bid.createdAt} />
        {isOnline ? (
          <>
            <View style={styles.upright} />
            <Text style={styles.quiet}>{strings('zaruva.online')}</Text>
          </>
        ) : null}
      </View>
    </View>
  );
}

/** The age of a bid by the server's clock. */
function BidTime({ createdAt }: Pick<Bid, 'createdAt'>) {
  // How far the device's clock runs ahead of the server's, in the same unit as Date.now.
  const ahead = useApp(selectClockAhead);
  // The function itself is passed, not its result, so React calls it only for the first render.
  const [now, setNow] = useState(Date.now);
  // Every 30 seconds a new time goes into state, which redraws the age even when the bid has not
  // changed.
  useTick(30_000, () => setNow(Date.now()));
  // If the device runs 5,000 ms ahead and reads 100,000, the age is counted from 95,000. A bid
  // without a creation time shows nothing here.
  return createdAt ? <Text style={styles.quiet}>{formatBidTime(createdAt, now - ahead)}</Text> : null;
}

function Price({ bid: { amount, landArea } }: { bid: Bid }) {
  // Gives the second line only where it yields a figure; otherwise the price stands alone.
  const each = perSqm(amount, landArea);
  return (
    <>
      <Text style={styles.amount}>{priceText(amountText(amount))}</Text>
      {each ? (
        <Text style={styles.quiet}>{`${amountText(each)} ${strings('auctionDetail.sarPerSqm')}`}</Text>
      ) : null}
    </>
  );
}

/**
 * The costs are worked out on each render from the bid's current amount, so an open bubble follows
 * a new highest bid. The auction may be undefined, and highestBidCost is still asked for all three
 * numbers.
 */
function HighestBid({ bid, auction }: { bid: Bid; auction?: AuctionRecord }) {
  // Commission and total must be numbers, since toFixed(2) is called on them: 1250.5 becomes
  // "1250.50".
  const { rate, commission, total } = highestBidCost(bid.amount, auction);
  // Used twice, as the heading in the bubble and as the end of the label given to it.
  const title = strings('auctionBid.highestBidBreakdown');
  return (
    <Bubble
      label={`${strings('auctionBid.highestBid')}, ${title}`}
      anchor={
        <View style={styles.badge}>
          <Text style={styles.badgeText}>{strings('auctionBid.highestBid')}</Text>
          <Glyph name={ICONOGRAPHY.INFORMATION} size={14} color={tone.white} />
        </View>
      }
      anchorStyle={styles.end}
      width={335}
      ground={tone.white}
      boxStyle={styles.bubble}
      text={
        <View style={styles.breakdown}>
          <Text role="heading" style={styles.name}>
            {title}
          </Text>
          <View style={styles.bid}>
            <Bidder bid={bid} isOnline />
            <View style={styles.price}>
              <Price bid={bid} />
            </View>
          </View>
          <Facts
            style={styles.costs}
            rows={[
              {
                label: `${strings('auctionBid.commissionCapital')} (${rate}%)`,
                value: priceText(commission.toFixed(2)),
              },
              { label: strings('auctionBid.totalCost'), value: priceText(total.toFixed(2)) },
            ]}
          />
        </View>
      }
    />
  );
}

/**
 * The own row swaps part of its padding for its coloured edge: 4 of border and 12 of padding make
 * the 16 of other rows, so the text stays in line. It follows ruled in the style array, and its
 * border colour wins.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16, paddingVertical: 12 },
  ruled: { borderTopWidth: 1, borderColor: tone.line },
  own: { borderStartWidth: 4, paddingStart: 12, borderColor: tone.amber, backgroundColor: tone.goldTint },
  rank: { ...fonts.fontFamilySemiBold(), minWidth: 20, color: tone.quiet },
  who: { flex: 1, gap: 2 },
  name: fonts.fontFamilySemiBold(),
  facts: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  upright: { width: 1, height: 12, backgroundColor: tone.edge },
  quiet: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  price: { alignItems: 'flex-end', gap: 2 },
  end: { alignSelf: 'flex-end' },
  amount: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium() },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 12,
    backgroundColor: tone.green,
  },
  badgeText: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmall(), color: tone.white },
  bubble: { borderRadius: 16, boxShadow: '0 8px 24px #161A3340' },
  breakdown: { flex: 1, minWidth: 260, gap: 12 },
  bid: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  costs: { borderTopWidth: 1, borderColor: tone.line },
});
