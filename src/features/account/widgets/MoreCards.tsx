import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { AuctionCountTag } from '#/features/auctions/widgets/AuctionCountTag';
import { selectProfile, useIsSignedIn } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { ITEMS, visibleMenu } from '../menu';
import { useWay } from '../useWay';

function useItem() {
  const go = useWay();
  return (name: keyof typeof ITEMS) => go(ITEMS[name].way, ITEMS[name].event);
}

/** The menu of the More tab. Whoever signs in or out finds every card closed. */
export function MoreCards() {
  const isSignedIn = useIsSignedIn();
  return <Cards key={String(isSignedIn)} isSignedIn={isSignedIn} />;
}

function Cards({ isSignedIn }: { isSignedIn: boolean }) {
  const open = useItem();
  const count = useApp(state => selectProfile(state).myRequirementsMoreInfoCount);
  const hasRequirements = isSignedIn && count !== undefined && count !== 0;
  return (
    <View style={styles.cards}>
      {visibleMenu(isSignedIn).map(card => (
        <Card
          key={card.id}
          {...card}
          text={
            card.id === 'requirements' && hasRequirements
              ? 'profileRevamp.requestPropertySubHeading2'
              : card.text
          }
        />
      ))}
      {isSignedIn ? null : (
        <Press
          look="soft"
          icon={ICONOGRAPHY.POSTPROPERTY}
          text={strings('profileRevamp.addProperty')}
          onPress={() => open('addFirstProperty')}
        />
      )}
    </View>
  );
}

function Card({
  id,
  title,
  text,
  icon,
  ink,
  ground,
  item,
  entries,
  event,
}: ReturnType<typeof visibleMenu>[number]) {
  const open = useItem();
  const [isOpen, setIsOpen] = useState(false);
  const hasEntries = entries.length > 0;
  const press = () => {
    if (!hasEntries) return item && open(item);
    setIsOpen(!isOpen);
    if (event) trackEventName(event);
  };
  return (
    <View style={styles.card}>
      <Touch aria-expanded={hasEntries ? isOpen : undefined} fade={0.7} onPress={press} style={styles.head}>
        <View style={[styles.icon, { backgroundColor: ground }]}>
          <Glyph name={icon} size={20} color={ink} />
        </View>
        <View style={styles.texts}>
          <View style={styles.line}>
            <Text style={styles.title}>{strings(title)}</Text>
            {id === 'auctions' ? <AuctionCountTag /> : null}
          </View>
          <Text style={styles.text}>{strings(text)}</Text>
        </View>
        {hasEntries ? (
          <Animated.View style={[styles.arrow, isOpen && styles.turned]}>
            <Glyph name={ICONOGRAPHY.CHEVRONDOWN} size={16} color={tone.faint} />
          </Animated.View>
        ) : (
          <Picture source={ICONOGRAPHY.CHEVRONRIGHT} mirror="rtl" size={16} tint={tone.faint} />
        )}
      </Touch>
      {isOpen ? (
        <Animated.View entering={FadeIn.duration(200)} style={styles.entries}>
          {entries.map(entry => (
            <Touch key={entry.item} fade={0.7} onPress={() => open(entry.item)} style={styles.entry}>
              <View style={styles.tile}>
                <Glyph name={entry.icon} size={16} color={tone.accent} />
                <Text numberOfLines={2} style={styles.entryTitle}>
                  {strings(entry.title)}
                </Text>
              </View>
            </Touch>
          ))}
        </Animated.View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { gap: 12 },
  card: { borderWidth: 1, borderRadius: 16, borderColor: tone.line, backgroundColor: tone.white },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 72,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  icon: { width: 40, height: 40, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium(), color: tone.ink },
  text: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  arrow: { transitionProperty: 'transform', transitionDuration: 200 },
  turned: { transform: [{ rotate: '180deg' }] },
  entries: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 12, paddingBottom: 12 },
  entry: { width: '50%', padding: 4 },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 56,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: tone.page,
  },
  entryTitle: { ...fontSize.fontSizeRegular(), flex: 1, color: tone.ink },
});
