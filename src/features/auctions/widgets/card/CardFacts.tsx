/*
 * Turns a list item into the fact lines of its card, one version for a single home and one for a
 * group. Both build on the same line of icon and text and leave out what the item lacks. In a
 * group, details that do not fit, such as exact times and further cities, move into bubbles beside
 * the text.
 */
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Badge } from '#/components/notices/Badge';
import { Bubble } from '#/components/notices/Bubble';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { groupDates } from '#/domain/auction/card';
import type { AuctionItem } from '#/domain/auction/records';
import { cardFacts } from '#/domain/listing/facts';
import { FactRow } from '#/features/listings/widgets/FactRow';
import { getDateTimeFormat } from '#/services/dates';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

/**
 * Children follow the text in the same wrapping row. The text is cut to one line and may shrink.
 */
const Line = ({ icon, text, children }: { icon: string; text: string; children?: React.ReactNode }) => (
  <View style={styles.line}>
    <Glyph name={icon} size={18} color={tone.quiet} style={styles.icon} />
    <View style={styles.words}>
      <Text numberOfLines={1} style={styles.text}>
        {text}
      </Text>
      {children}
    </View>
  </View>
);

/** What is sold, in a card: a home's first facts and where it lies. */
export function HomeFacts({ item: { property } }: { item: AuctionItem }) {
  // The property or its info may be absent; the empty defaults then yield no tags and no address
  // instead of an error.
  const { address, unitTypes = [] } = property?.propertyInfo ?? {};
  return (
    <>
      {unitTypes.length ? (
        <View style={styles.tags}>
          {unitTypes.map(({ id, name }) => (
            <Badge key={id} look="accent" text={name} />
          ))}
        </View>
      ) : null}
      <FactRow facts={cardFacts(property?.attributes ?? [], 'labelled', 4)} />
      {address ? <Line icon={ICONOGRAPHY.MAP_MARKER} text={address} /> : null}
    </>
  );
}

/** The cities that a card has room for. */
const CITIES_SHOWN = 2;

/** What a group has to offer: how many auctions, when, and in which cities. */
export function GroupFacts({ item }: { item: AuctionItem }) {
  // A count of 0 hides the line of assets, just as a missing one does.
  const { auctionItems, status, startDate, endDate, address = [] } = item;
  // Accepts a single city as well as a list: "A" becomes ["A"], and ["A", "B"] stays as it is.
  const cities = [address].flat();
  // With five cities two are named and three go into the bubble; with two or fewer this is empty
  // and no bubble is drawn.
  const more = cities.slice(CITIES_SHOWN);
  const comma = `${strings('zaruva.comma')} `;
  // Once a group is past or cancelled its dates stay, but the bubble with start and end times
  // goes.
  const isOver = status === consts.PAST || status === consts.CANCEL;
  return (
    <>
      {auctionItems ? (
        <Line icon={ICONOGRAPHY.HOME} text={strings('zaruva.srp_assets', { count: auctionItems })} />
      ) : null}
      <Line icon={ICONOGRAPHY.CALENDAR_MONTH} text={groupDates(item)}>
        {isOver ? null : (
          <Bubble
            anchorStyle={styles.anchor}
            text={[
              `${strings(status === consts.LIVE ? 'zaruva.startedOn' : 'zaruva.startsOn')} ${getDateTimeFormat(startDate)}`,
              `${strings('zaruva.endsOn')} ${getDateTimeFormat(endDate)}`,
            ].join('\n')}
          />
        )}
      </Line>
      {cities.length ? (
        <Line icon={ICONOGRAPHY.MAP_MARKER} text={cities.slice(0, CITIES_SHOWN).join(comma)}>
          {more.length ? (
            <Bubble
              anchorStyle={styles.anchor}
              anchor={<Badge look="accent" text={strings('zaruva.moreCities', { count: more.length })} />}
              label={strings('zaruva.moreCities', { count: more.length })}
              text={more.join(comma)}
            />
          ) : null}
        </Line>
      ) : null}
    </>
  );
}

/**
 * The icon's top margin centres it on the first row of words: 3 above, 18 of icon and 3 below make
 * the minimum height of 24. It stays there when the row wraps.
 */
const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  line: { flexDirection: 'row', gap: 6 },
  icon: { marginTop: 3 },
  // Beside two long names of cities the number of the others takes a line of its own.
  words: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6, minHeight: 24 },
  anchor: { alignSelf: 'center', flexShrink: 0 },
  text: { ...fonts.fontFamilyRegular(), ...fontSize.fontSizeRegular(), flexShrink: 1, color: tone.quiet },
});
