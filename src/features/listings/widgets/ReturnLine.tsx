/*
 * Draws one green line with a listing's predicted return and a sign that opens an explanation. The
 * figure is read from the record once and appears both in the line and in the bubble. Opening the
 * bubble also sends an analytics event that carries the card's place and index.
 */
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Bubble } from '#/components/notices/Bubble';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { ListingView } from '#/domain/listing/listing';
import { isRTL } from '#/platform/direction';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';
import { type CardOrigin, cardEvent } from '../place';

/**
 * `place` and `index` don't change what is drawn; they only go into the analytics event.
 */
type ReturnLineProps = { view: ListingView; place: CardOrigin; index?: number };

/** What a home is expected to return, and on a press what that means. */
export function ReturnLine({ view, place, index }: ReturnLineProps) {
  // Nothing here handles a missing figure, so the caller has to check first. ListingCard does so
  // by truthiness, which means that a prediction of 0 draws no line there.
  const roi = view.record.roiPrediction;
  // In a right-to-left layout the percent sign is put in front, so 7 reads "%7" instead of "7%".
  return (
    <View testID={testIds.roiSection} style={styles.row}>
      <Picture source={ICONOGRAPHY.TREND} size={16} tint={tone.green} mirror="rtl" />
      <Text numberOfLines={1} style={styles.text}>
        {isRTL() ? `%${roi}` : `${roi}%`} {strings('propertyDetail.roiText')}
      </Text>
      <Bubble
        width={260}
        anchorStyle={styles.sign}
        onOpen={() => trackEventName(events.IOTA_CLICK_EVENT, cardEvent(view, place, index))}
        text={
          <View testID={testIds.roiPopOver} style={styles.bubble}>
            <Text style={[styles.said, styles.title]}>{strings('propertyDetail.roiTooltipTitle')}</Text>
            <Text style={styles.said}>
              {strings('propertyDetail.roiTooltipDesc')} {roi}%
            </Text>
            <Text style={[styles.said, styles.small]}>{strings('propertyDetail.roiTooltipFooter')}</Text>
          </View>
        }
      />
    </View>
  );
}

/**
 * The text may shrink and is cut to one line, which leaves room for the sign beside it on narrow
 * cards.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmallRegular(), flexShrink: 1, color: tone.green },
  sign: { alignSelf: 'center' },
  bubble: { flexShrink: 1, gap: 4 },
  said: { ...fontSize.fontSizeSmallRegular(), color: tone.white },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeRegular() },
  small: fontSize.fontSizeSmall(),
});
