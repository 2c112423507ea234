import { StyleSheet, View } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { Badge } from '#/components/notices/Badge';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';

const TABS = [
  { id: 'filter', title: 'searchText.filterSearch' },
  { id: 'text', title: 'searchText.textSearch' },
] as const;
export type SearchTab = (typeof TABS)[number]['id'];

type SearchTabsProps = { open: SearchTab; disabled: boolean; onChoose: (tab: SearchTab) => void };

/** The two ways to search. */
export const SearchTabs = ({ open, disabled, onChoose }: SearchTabsProps) => (
  <View role="tablist" style={styles.bar}>
    {TABS.map(({ id, title }) => (
      <Touch
        key={id}
        role="tab"
        aria-selected={id === open}
        disabled={disabled}
        onPress={() => onChoose(id)}
        style={[styles.tab, id === open && styles.open]}
      >
        <Text numberOfLines={1} style={[styles.title, id === open && styles.openTitle]}>
          {strings(title)}
        </Text>
        {id === 'text' && strings('matchMaker.showNewFlag') ? (
          <Badge look="green" text={strings('EWallet.new')} style={styles.tag} />
        ) : null}
      </Touch>
    ))}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignSelf: 'center',
    width: '80%',
    height: 48,
    marginVertical: 12,
    padding: 4,
    borderRadius: 12,
    backgroundColor: tone.mist,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8, borderRadius: 8 },
  open: { backgroundColor: tone.white },
  title: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), color: tone.quiet },
  openTitle: { ...fonts.fontFamilySemiBold(), color: tone.accent },
  tag: { position: 'absolute', top: -16, end: 4 },
});
