import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { DashedLine } from '#/components/words/DashedLine';
import { Text } from '#/components/words/Text';
import type { TimeDifference, TimePair } from '#/domain/auction/auction';
import { countdownText } from '#/domain/auction/bar';
import type { GroupAsset } from '#/domain/auction/records';
import { useHasEnded, useTimeLeft } from '#/features/auctions/useAuctionClock';
import { getDateTimeFormat } from '#/services/dates';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

/** How long an asset's auction still runs, or is still to come; afterwards when it ended. */
export function GroupAuctionTimerV2({ item }: { item: GroupAsset }) {
  const { status, endDate, cancelDate } = item;
  const isUp = useHasEnded(item);
  if (status === consts.CANCEL)
    return <Past text={`${strings('zaruva.auctionCancelledOn')} ${dayOf(cancelDate)}`} />;
  if (status === consts.PAST) return <Past text={`${strings('zaruva.auctionEndedOn')} ${dayOf(endDate)}`} />;
  if (status !== consts.LIVE && status !== consts.UPCOMING) return null;
  // The room tells the new status a moment after the time has run out.
  if (isUp)
    return (
      <Past
        glyph={ICONOGRAPHY.ASSEST_TIMER}
        text={strings(status === consts.LIVE ? 'zaruva.auctionEnding' : 'zaruva.auctionStarting')}
      />
    );
  return (
    <View style={styles.box}>
      <Countdown
        item={item}
        label={status === consts.LIVE ? 'auctionBid.auctionEnd' : 'auctionBid.auctionStart'}
      />
    </View>
  );
}

const dayOf = (date?: string | null) => getDateTimeFormat(date, { commas: 'year' });

const Past = ({ glyph = ICONOGRAPHY.CALENDER, text }: { glyph?: string; text: string }) => (
  <View>
    <DashedLine />
    <View style={styles.line}>
      <Glyph name={glyph} size={20} color={tone.quiet} />
      <Text style={styles.text}>{text}</Text>
    </View>
    <DashedLine />
  </View>
);

const WORDS = {
  days: ['zaruva.day', 'zaruva.days'],
  hours: ['zaruva.hour', 'zaruva.hours'],
  minutes: ['zaruva.minute', 'zaruva.minutes'],
  seconds: ['zaruva.second', 'zaruva.seconds'],
} as const;

/** Days only while there are any, and hours as long as there are either. */
function unitsOf({ days, hours }: TimeDifference): (keyof typeof WORDS)[] {
  if (days > 0) return ['days', 'hours', 'minutes', 'seconds'];
  return hours > 0 ? ['hours', 'minutes', 'seconds'] : ['minutes', 'seconds'];
}

type CountdownProps = { item: Partial<TimePair>; label: 'auctionBid.auctionEnd' | 'auctionBid.auctionStart' };

/** The only part of a card that is drawn every second. */
function Countdown({ item, label }: CountdownProps) {
  const left = useTimeLeft(item);
  return (
    <View
      accessible
      role="timer"
      aria-label={left && `${strings(label)} ${countdownText(left)}`}
      style={styles.parts}
    >
      {left &&
        unitsOf(left).map((unit, at) => (
          <Fragment key={unit}>
            {at ? <Text style={styles.colon}>:</Text> : null}
            <View style={styles.part}>
              <Text style={styles.number}>{String(Math.max(left[unit], 0)).padStart(2, '0')}</Text>
              <Text style={styles.word}>{strings(WORDS[unit][left[unit] > 1 ? 1 : 0])}</Text>
            </View>
          </Fragment>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderColor: tone.line, borderRadius: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 52 },
  text: { ...fonts.fontFamilyMedium(), flex: 1 },
  parts: { flexDirection: 'row', alignItems: 'center', minHeight: 58, paddingVertical: 6 },
  part: { flex: 1, alignItems: 'center' },
  number: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), fontVariant: ['tabular-nums'] },
  word: { ...fontSize.fontSizeSmall(), color: tone.quiet },
  colon: { ...fonts.fontFamilySemiBold(), color: tone.faint },
});
