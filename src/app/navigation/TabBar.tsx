import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { AuctionCountTag } from '#/features/auctions/widgets/AuctionCountTag';
import { device } from '#/platform/device';
import { routes, type TabRoute } from '#/services/names/routes';
import { strings, type TextKey } from '#/services/texts';
import { useAndroidKeyboard } from './useAndroidKeyboard';

type Entry = { name: TabRoute; glyph: string; label: TextKey };

/** The tabs in their order, which is also the index that the store keeps. */
export const ENTRIES: readonly Entry[] = [
  { name: routes.SRP_PAGE_ROUTE, glyph: ICONOGRAPHY.SEARCH, label: 'searchRevamp.search' },
  { name: routes.AUCTION_LIST_PAGE_ROUTE, glyph: ICONOGRAPHY.AUCTION_OUTLINE, label: 'navigation.auction' },
  { name: routes.BOTTOM_PLUS_ICON, glyph: ICONOGRAPHY.PLUS, label: 'navigation.add' },
  { name: routes.PROJECT_PAGE_ROUTE, glyph: ICONOGRAPHY.COMPOUND, label: 'navigation.projects' },
  { name: routes.MORE_PAGE_SCREEN, glyph: ICONOGRAPHY.MENU, label: 'navigation.more' },
];

const PLUS = ENTRIES.findIndex(({ name }) => name === routes.BOTTOM_PLUS_ICON);

const FOOT = Math.max(device.insets.bottom, 6);
export const TAB_BAR_HEIGHT = 50 + 6 + FOOT + 1;

type TabBarProps = { plus: Ref<View>; chosen: number; onChoose: (index: number) => void };

/** The bar along the bottom; `chosen` is -1 while the plus sheet covers the tabs. */
export function TabBar({ plus, chosen, onChoose }: TabBarProps) {
  const isUnderKeyboard = useAndroidKeyboard();
  if (isUnderKeyboard) return null;
  return (
    <View style={styles.bar}>
      <View style={styles.tabs} role="tablist">
        {ENTRIES.map(({ name, glyph, label }, index) => {
          if (index === PLUS) return <View key={name} style={styles.entry} />;
          const colour = index === chosen ? tone.accent : tone.quiet;
          return (
            <Touch
              key={name}
              testID={name}
              role="tab"
              aria-selected={index === chosen}
              onPress={() => onChoose(index)}
              style={styles.entry}
            >
              <Glyph name={glyph} size={22} color={colour} />
              <Text style={[styles.label, { color: colour }]}>{strings(label)}</Text>
              {name === routes.AUCTION_LIST_PAGE_ROUTE ? <AuctionCountTag isDot style={styles.tag} /> : null}
            </Touch>
          );
        })}
      </View>
      {/* It is no tab, so it lies over a gap in the tab list. */}
      <Touch
        ref={plus}
        testID={routes.BOTTOM_PLUS_ICON}
        aria-label={strings('navigation.add')}
        onPress={() => onChoose(PLUS)}
        style={styles.plus}
      >
        <Glyph name={ICONOGRAPHY.PLUS} size={22} color={tone.white} />
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    paddingTop: 6,
    paddingBottom: FOOT,
    paddingHorizontal: 8,
    backgroundColor: tone.white,
    borderTopWidth: 1,
    borderColor: tone.line,
  },
  tabs: { flexDirection: 'row' },
  entry: { flex: 1, height: 50, alignItems: 'center', justifyContent: 'center', gap: 4 },
  plus: {
    position: 'absolute',
    top: 7,
    alignSelf: 'center',
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.accent,
  },
  /** Over the icon's upper corner. */
  tag: { position: 'absolute', top: -4, start: '50%', marginStart: 4 },
  label: { ...fontSize.fontSizeSmall(), ...fonts.fontFamilyMedium() },
});
