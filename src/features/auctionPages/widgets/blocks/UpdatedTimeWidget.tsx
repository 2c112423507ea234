import { StyleSheet, View } from 'react-native';
import { Bubble } from '#/components/notices/Bubble';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { ComponentDivider } from '#/components/words/Divider';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { updateLine } from '#/features/detail/widgets/facts/updates';
import { leftToRight } from '#/services/formats';
import { strings } from '#/services/texts';

type UpdatedTimeProps = {
  /** The number of the auction or of the group. */
  auctionId?: Id;
  createdAt?: string;
  /** Told where `createdAt` is not known. */
  updatedAt?: string;
  isGroupAuction?: boolean;
  titleDeeds?: string | readonly string[];
};

/** More deeds than these wait behind a count. */
const SHOWN_DEEDS = 2;

/** When an auction was added, or a group last changed, its number, and the title deeds of what is sold. */
export function UpdatedTimeWidget({
  auctionId,
  createdAt,
  updatedAt,
  isGroupAuction,
  titleDeeds = [],
}: UpdatedTimeProps) {
  const label = isGroupAuction && createdAt ? 'zaruva.lastUpdate' : 'propertyInfo.added';
  const number = strings(isGroupAuction ? 'zaruva.auctionGroupId' : 'auctionInfo.auctionId');
  const facts = [
    updateLine(strings(label), createdAt || updatedAt),
    auctionId && `${number} ${leftToRight(auctionId)}`,
  ].filter(Boolean);
  const deeds = isGroupAuction ? [] : [titleDeeds].flat();
  if (!facts.length && !deeds.length) return null;
  return (
    <View testID="auctionFacts">
      <ComponentDivider />
      <View style={styles.block}>
        {facts.length ? <Text style={styles.quiet}>{facts.join(' | ')}</Text> : null}
        {deeds.length ? <TitleDeeds deeds={deeds} /> : null}
      </View>
    </View>
  );
}

function TitleDeeds({ deeds }: { deeds: readonly string[] }) {
  const list = (some: readonly string[]) => some.map(leftToRight).join(`${strings('zaruva.comma')} `);
  const more = deeds.slice(SHOWN_DEEDS);
  return (
    <View style={styles.row}>
      <Text numberOfLines={1} style={[styles.quiet, styles.deeds]}>
        {`${strings('zaruva.titleDeed')}: `}
        <Text style={styles.strong}>{list(deeds.slice(0, SHOWN_DEEDS))}</Text>
      </Text>
      {more.length ? (
        <Bubble
          label={strings('zaruva.moreDeeds')}
          text={list(more)}
          anchor={<Text style={styles.pill}>{leftToRight(`+${more.length}`)}</Text>}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8, paddingHorizontal: 16, paddingVertical: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  quiet: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  deeds: { flexShrink: 1 },
  strong: { ...fonts.fontFamilySemiBold(), color: tone.ink },
  pill: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeSmall(),
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 13,
    overflow: 'hidden',
    color: tone.accent,
    backgroundColor: tone.accentTint,
  },
});
