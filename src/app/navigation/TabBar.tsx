import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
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

const FOOT = Math.max(device.insets.bottom, 6);
export const TAB_BAR_HEIGHT = 50 + 6 + FOOT + 1;

/** The bar along the bottom; `chosen` is -1 while the plus sheet covers the tabs. */
export function TabBar({ chosen, onChoose }: { chosen: number; onChoose: (index: number) => void }) {
  const isUnderKeyboard = useAndroidKeyboard();
  if (isUnderKeyboard) return null;
  return (
    <View style={styles.bar} role="tablist">
      {ENTRIES.map(({ name, glyph, label }, index) => {
        const isPlus = name === routes.BOTTOM_PLUS_ICON;
        const colour = index === chosen ? tone.accent : tone.quiet;
        return (
          <Touch
            key={name}
            testID={name}
            role={isPlus ? 'button' : 'tab'}
            aria-label={strings(label)}
            aria-selected={isPlus ? undefined : index === chosen}
            onPress={() => onChoose(index)}
            style={styles.entry}
          >
            {isPlus ? (
              <View style={styles.plus}>
                <Glyph name={glyph} size={22} color={tone.white} />
              </View>
            ) : (
              <>
                <Glyph name={glyph} size={22} color={colour} />
                <Text style={[styles.label, { color: colour }]}>{strings(label)}</Text>
              </>
            )}
          </Touch>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    paddingTop: 6,
    paddingBottom: FOOT,
    paddingHorizontal: 8,
    backgroundColor: tone.white,
    borderTopWidth: 1,
    borderColor: tone.line,
  },
  entry: { flex: 1, height: 50, alignItems: 'center', justifyContent: 'center', gap: 4 },
  plus: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.accent,
  },
  label: { ...fontSize.fontSizeSmall(), ...fonts.fontFamilyMedium() },
});
