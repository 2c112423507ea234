import { StyleSheet } from 'react-native';
import { Chips } from '#/components/choices/Chips';
import { Badge } from '#/components/notices/Badge';
import { fontSize } from '#/components/theme/theme';
import { propertyCategory } from '#/domain/search/filterTables';
import { useSearchCopy } from '#/features/search/state/copies';
import { useIsSignedIn } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';

/** Homes or commercial properties: what the page shows and its search field looks for. */
export function ToggleTabBar({ category, onChoose }: { category: string; onChoose: (next: string) => void }) {
  const { purpose } = useSearchCopy('results');
  const isSignedIn = useIsSignedIn();
  const choose = (next: string) => {
    if (next === category) return;
    onChoose(next);
    trackEventName(events.CHANGE_PROP_SUB_CATEGORY, {
      change_to: next,
      screen_type: consts.HOME,
      login_status: isSignedIn,
      property_sub_category: next,
      service: purpose,
      placement: consts.HOME,
    });
  };
  return (
    <Chips
      look="bar"
      label={strings('home.kind')}
      options={propertyCategory.map(({ id, title }) => ({
        id,
        text: strings(title),
        more:
          id === consts.COMMERCIAL ? (
            <Badge look="green" text={strings('login.new')} style={styles.badge} textStyle={styles.new} />
          ) : undefined,
      }))}
      chosen={category}
      onChoose={(_, index) => choose(propertyCategory[index]?.id ?? category)}
      chipStyle={styles.half}
      style={styles.bar}
    />
  );
}

const styles = StyleSheet.create({
  bar: { marginHorizontal: 16 },
  half: { flexDirection: 'row', gap: 6, paddingHorizontal: 8 },
  badge: { alignSelf: 'center', minHeight: 20, paddingHorizontal: 7 },
  new: fontSize.fontSizeExtraSmall(),
});
