import { StyleSheet, View } from 'react-native';
import { CircularMultiColor } from '#/components/assets/drawings';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { TabHeaderEntry } from '#/domain/myListings/records';
import { trackEventName } from '#/services/analytics';
import { withThousands } from '#/services/figures';
import { same } from '#/services/formats';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { Popover } from '../Popover';
import { getBackgroundColor } from '../statusColours';

type Props = { headers: readonly TabHeaderEntry[]; status: number; onChoose: (status: number) => void };

const titleOf = ({ statusType = '', count = 0 }: TabHeaderEntry) => `${statusType} (${withThousands(count)})`;

function Dot({ status }: { status?: number }) {
  if (!status) return <CircularMultiColor width={12} />;
  const colour = getBackgroundColor(status);
  return <View style={[styles.dot, { backgroundColor: colour, borderColor: colour ?? tone.faint }]} />;
}

/** The drop-down of statuses with their counts. */
export function StatusBox({ headers, status, onChoose }: Props) {
  const chosen = headers.find(tab => same(tab.statusTypeId, status)) ?? headers[0] ?? {};
  const rows = headers.map((tab, key) => ({
    key,
    icon: <Dot status={tab.statusTypeId} />,
    text: titleOf(tab),
    isChosen: tab === chosen,
    onPress() {
      trackEventName(events.MYPROPERTIES_FILTER_SELECTED, { filterType: tab.statusType });
      onChoose(Number(tab.statusTypeId) || 0);
    },
  }));
  return (
    <Popover
      label={`${strings('postProperty.item.status')}: ${titleOf(chosen)}`}
      rows={rows}
      isAtTop
      style={styles.room}
    >
      <View style={styles.box}>
        <Dot status={chosen.statusTypeId} />
        <Text numberOfLines={1} style={styles.title}>
          {titleOf(chosen)}
        </Text>
        <Glyph name={ICONOGRAPHY.CHEVRONDOWN} size={12} color={tone.quiet} />
      </View>
    </Popover>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 44,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: tone.line,
    borderRadius: 12,
  },
  title: { ...fonts.fontFamilyMedium(), flex: 1 },
  dot: { width: 12, height: 12, borderWidth: 1, borderRadius: 6 },
});
