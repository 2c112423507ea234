import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { cardFacts } from '#/domain/listing/facts';
import { lookOf } from '#/domain/listing/statuses';
import { amountText } from '#/domain/money/money';
import { type BookingItem, bookingTags } from '#/domain/reservation/booking';
import type { ReservedKind } from '#/domain/reservation/reservation';
import { withCapital } from '#/domain/reservation/texts';
import { FactRow } from '#/features/listings/widgets/FactRow';
import { PriceLines } from '#/features/listings/widgets/PriceLines';
import { useDoor } from '#/features/session/useDoor';
import { StatusChip } from '#/features/units/widgets/card/ChildTags';
import { trackEventName } from '#/services/analytics';
import { leftToRight } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { strings } from '#/services/texts';
import { KINDS } from '../../kinds';

type BookingCardProps = { kind: ReservedKind; booking: BookingItem; onHistory: () => void };

export function BookingCard({ kind, booking, onHistory }: BookingCardProps) {
  const go = useDoor();
  const { propertyId, parentId, parentName, plotReference, currentStatusId, attributes = [] } = booking;
  const { title, description, salePrice } = booking.propertyInfo ?? {};
  const texts = KINDS[kind];
  const tags = bookingTags(booking);
  const references = [
    plotReference && `${strings(texts.reference)}: ${leftToRight(plotReference)}`,
    parentId && `${strings(texts.parentId)}: ${parentId}`,
  ];

  const open = () => {
    const isPlot = kind === 'plot';
    trackEventName(events.MY_BOOKING_CARD_OPEN, {
      ...(isPlot && { [params.PLACEMENT]: consts.CTA_VIEWS }),
      property_status: tags[0] ?? '',
    });
    const item = { id: propertyId, compoundId: parentId };
    if (isPlot) go('plot', { ...item, fromMyBooking: true });
    else go('unit', { ...item, isfromBooking: true });
  };
  return (
    <View testID="bookingCard" style={styles.card}>
      <Touch role="link" fade={0.8} isLarge onPress={open} style={styles.lines}>
        <View style={styles.wrap}>
          {tags.map((tag, index) => (
            <StatusChip
              key={tag}
              text={withCapital(tag)}
              look={lookOf('booking', index ? null : currentStatusId)}
            />
          ))}
        </View>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Text>{parentName || strings(texts.parent)}</Text>
        <View style={styles.references}>
          {references.map(text =>
            text ? (
              <Text key={text} style={styles.quiet}>
                {text}
              </Text>
            ) : null,
          )}
        </View>
        <FactRow wraps facts={cardFacts(attributes, 'labelled', attributes.length)} />
        {description ? (
          <View style={styles.row}>
            <Glyph name={ICONOGRAPHY.CHECK_CIRCLE} size={14} color={tone.green} />
            <Text style={styles.highlight}>{description}</Text>
          </View>
        ) : null}
      </Touch>
      <View style={[styles.wrap, styles.ends]}>
        <View style={styles.price}>
          {salePrice ? (
            <PriceLines
              look="small"
              prices={[{ amount: amountText(salePrice), unit: strings('app.currency') }]}
            />
          ) : null}
        </View>
        <Press
          look="outlined"
          text={strings('EWallet.transactionHistory')}
          onPress={onHistory}
          style={styles.button}
          textStyle={fontSize.fontSizeRegular()}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, marginHorizontal: 16, paddingVertical: 16, borderBottomWidth: 1, borderColor: tone.line },
  lines: { gap: 6 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  ends: { justifyContent: 'space-between' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  references: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium() },
  quiet: { ...fontSize.fontSizeSmall(), color: tone.quiet },
  highlight: { flex: 1, color: tone.green },
  price: { flexShrink: 1 },
  button: { minHeight: 44, paddingHorizontal: 14 },
});
