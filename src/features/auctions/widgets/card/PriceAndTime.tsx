/*
 * Shows the figures of an auction card in two columns with a line between them: the price on one
 * side, and on the other a countdown, an end date or a deposit. The titles and the price come from
 * biddingValues, and without them nothing is drawn. One text size is chosen from the window's
 * width and the price's length, and both columns share it so that they look alike. When the
 * countdown ends, it calls onLapse.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { perSqm } from '#/domain/auction/bids';
import { type CardPlace, isCentresOwn } from '#/domain/auction/card';
import { biddingValues } from '#/domain/auction/looks';
import { type AuctionItem, highestBidOf, isGroup } from '#/domain/auction/records';
import { amountText } from '#/domain/money/money';
import { useWindowWidth } from '#/platform/windowSize';
import { getDateTimeFormat } from '#/services/dates';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { CountdownComponent } from '../CountdownComponent';

/** The largest size at which a price and a countdown stand side by side, each on one line. */
function sizeFor(windowWidth: number, price: string) {
  // Ordered from large to small, since the index worked out below counts the steps down.
  const sizes = [fontSize.fontSizeLarge(), fontSize.fontSizeMedium(), fontSize.fontSizeRegular()];
  // Both limits are exclusive: 349 gives 2, 350 gives 1 and 380 gives 0.
  const narrow = windowWidth < 350 ? 2 : windowWidth < 380 ? 1 : 0;
  // A price of more than 9 characters costs one more step. At a width of 360, "1,250,000" has 9
  // characters and stays at step 1, the medium size; one more character makes it step 2. The cap
  // keeps a long price in a narrow window, which would reach 3, inside the array.
  return sizes[Math.min(narrow + (price.length > 9 ? 1 : 0), 2)];
}

/**
 * Only the countdown receives onLapse, so a card that shows a date or a deposit does not call it.
 */
type PriceAndTimeProps = { item: AuctionItem; place: CardPlace; onLapse: () => void };

/** What an auction stands at, and how long it goes on or when it ended. */
export function PriceAndTime({ item, place, onLapse }: PriceAndTimeProps) {
  const isWhole = isGroup(item);
  const values = biddingValues(item, isWhole);
  const windowWidth = useWindowWidth();
  // This return has to stay below the hook above it, because hooks must run in the same order on
  // each render.
  if (!values) return null;
  const { status, endDate, cancelDate, landArea, bidStartingPrice, bidDeposit } = item;
  // The || lets a highest bid of 0 fall back to the starting price, which ?? would not do. A group
  // gets no price per square metre.
  const each = isWhole ? undefined : perSqm(highestBidOf(item) || bidStartingPrice, landArea);
  const isOver = status === consts.PAST || status === consts.CANCEL;

  const size = sizeFor(windowWidth, values.price);
  const value = [styles.value, size];
  // Built before the layout chooses its second column. Where the deposit takes that place, this
  // element is not rendered, so no countdown runs.
  const time = isOver ? (
    <Text style={value}>{getDateTimeFormat(status === consts.CANCEL ? cancelDate : endDate)}</Text>
  ) : (
    <CountdownComponent
      // A row may pass to another auction, whose end is not this one's.
      key={`${item.id} ${status}`}
      pair={item}
      atZero={strings(status === consts.LIVE ? 'auctionBid.auctionEnding' : 'zaruva.auctionStarting')}
      textStyle={[value, styles.digits]}
      onEnd={onLapse}
    />
  );
  return (
    <View style={styles.panel}>
      <Column title={values.priceTitle}>
        <Money amount={values.price} style={value} />
        {each ? (
          <Text style={styles.title}>
            {amountText(each)} {strings('auctionDetail.sarPerSqm')}
          </Text>
        ) : null}
      </Column>
      <View style={styles.line} />
      {place === 'registered' && isCentresOwn(item) ? (
        <Column title={strings('zaruva.depositAmount')}>
          <Money amount={amountText(bidDeposit)} style={value} />
        </Column>
      ) : (
        <Column title={values.timeTitle}>{time}</Column>
      )}
    </View>
  );
}

const Column = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.column}>
    <Text style={styles.title}>{title}</Text>
    {children}
  </View>
);

/**
 * An empty amount shows whatever amountText gives without an argument, and leaves out the
 * currency.
 */
const Money = ({ amount, style }: { amount: string; style: StyleProp<TextStyle> }) => (
  <Text style={style}>
    {amount || amountText()}
    {amount ? <Text style={styles.currency}> {strings('app.currency')}</Text> : null}
  </Text>
);

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', gap: 12, padding: 12, borderRadius: 12, backgroundColor: tone.page },
  // As wide as its words need, and half of the panel where there is room.
  column: { flexGrow: 1, flexShrink: 1, minWidth: '40%', gap: 2 },
  line: { width: 1, backgroundColor: tone.line },
  title: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  value: { ...fonts.fontFamilySemiBold(), color: tone.ink },
  // Digits of one width, so that the line does not tremble.
  digits: { fontVariant: ['tabular-nums'] },
  currency: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
});
