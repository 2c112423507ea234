import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';
import { LIVE_GIF_WITHOUT_BG as Pulse } from '#/components/assets/motion';
import { Touch } from '#/components/buttons/Touch';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { getCountPlusNumber } from '#/domain/search/resultCards';
import { device } from '#/platform/device';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

type DotProps = { propertyCountNearby?: number; onPressPulseView?: () => void };

/** Does something once this has been true for a while. */
function useAfter(isOn: boolean, ms: number, then: () => void) {
  const act = useEffectEvent(then);
  useEffect(() => {
    if (!isOn) return;
    const timer = setTimeout(() => act(), ms);
    return () => clearTimeout(timer);
  }, [isOn, ms]);
}

/** A dot that says, once pressed, how many homes there are nearby, and leads to them with a second press. */
export function NearbyPropertyDotView({ propertyCountNearby = 0, onPressPulseView }: DotProps) {
  const [isOpen, setIsOpen] = useState(false);
  const [isAway, setIsAway] = useState(false);
  useAfter(isOpen, 10_000, () => setIsOpen(false));
  useAfter(isAway, 3000, () => setIsAway(false));
  // Android lays the list out anew first.
  useAfter(isAway, device.os === 'android' ? 1000 : 0, () => onPressPulseView?.());
  if (isAway) return null;

  const count = strings('nrp_lrp.resWithin', { count: getCountPlusNumber(propertyCountNearby) });
  const text = `${count} ${consts.NEARBY_SEARCH_RADIUS} ${strings('nrp_lrp.kmsShort')}`;
  return (
    <Animated.View layout={LinearTransition} style={styles.pill}>
      <Touch
        aria-label={`${strings('nrp_lrp.nearbyProperties')}, ${text}`}
        aria-expanded={isOpen}
        onPress={() => (isOpen && propertyCountNearby ? setIsAway(true) : setIsOpen(!isOpen))}
        style={styles.row}
      >
        <Pulse width={20} />
        {isOpen ? (
          <Animated.View entering={FadeIn} exiting={FadeOut}>
            <Text numberOfLines={1} style={styles.title}>
              {strings('nrp_lrp.nearbyProperties')}
            </Text>
            <Text numberOfLines={1} style={styles.text}>
              {text}
            </Text>
          </Animated.View>
        ) : null}
      </Touch>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    borderRadius: 22,
    backgroundColor: tone.white,
    boxShadow: '0 2px 8px rgba(22, 26, 51, 0.16)',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, paddingHorizontal: 12 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeSmall(), color: tone.ink },
  text: { ...fontSize.fontSizeSmall(), color: tone.quiet },
});
