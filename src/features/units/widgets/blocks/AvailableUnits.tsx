import { StyleSheet, View } from 'react-native';
import { Rail } from '#/components/lists/Rail';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { ComponentDivider } from '#/components/words/Divider';
import { Text } from '#/components/words/Text';
import { standingOf } from '#/domain/listing/statuses';
import { type BlockProps, useTrackDetail } from '#/features/listings/openListing';
import { useWindowWidth } from '#/platform/windowSize';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { CHILD_KINDS, childKindOf } from '../../kinds';
import { useChildFilter, useChildList } from '../../useChildList';
import { useOpenAll } from '../../useOpenAll';
import { ChildCard } from '../card/ChildCard';

const MOST = 5;

/** The block of a unit's or plot's page with a strip of the others that are available. */
export function AvailableUnits({ listing }: BlockProps) {
  const kind = childKindOf(listing.kind);
  const { texts, events, parentScreen } = CHILD_KINDS[kind];
  const { id, parent: parentId = '' } = listing.view;
  const filter = useChildFilter(kind, parentId);
  const { rows } = useChildList(kind, 'short', parentId ? filter : undefined);
  const width = useWindowWidth() / 1.2;
  const trackDetail = useTrackDetail();
  const openAll = useOpenAll(listing);
  const others = rows
    .slice(0, MOST)
    .filter(item => !same(item.id, id) && standingOf(item.propertyInfo) === 'free');
  if (!others.length) return null;
  return (
    <>
      <ComponentDivider />
      <Rail
        style={styles.rail}
        title={
          <View style={styles.head}>
            <Text role="heading" style={styles.title}>
              {strings(texts.available)}
            </Text>
            <Text style={styles.within}>{strings(texts.within)}</Text>
          </View>
        }
        seeAll={() => {
          trackDetail(events.seeAll);
          openAll();
        }}
        items={others}
        keyOf={item => item.id}
        draw={item => (
          <ChildCard
            kind={kind}
            item={item}
            parentId={parentId}
            on="strip"
            place={{ screen: consts.UDP_PAGE, previous: listing.place.previous }}
            backScreen={parentScreen}
            listLength={rows.length}
            style={{ width, flexGrow: 1 }}
          />
        )}
      />
    </>
  );
}

const styles = StyleSheet.create({
  rail: { paddingVertical: 20 },
  head: { flexShrink: 1 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge() },
  within: { color: tone.quiet },
});
