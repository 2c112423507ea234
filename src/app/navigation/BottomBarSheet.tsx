import { useEffect, useRef } from 'react';
import { type Text as NativeText, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, SlideInDown } from 'react-native-reanimated';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { useClosePanel } from '#/components/pages/back';
import { Glyph } from '#/components/pictures/Glyph';
import { SheetHead } from '#/components/sheets/Sheet';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { useDoor } from '#/features/session/useDoor';
import { leadReader } from '#/platform/reader';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { strings, type TextKey } from '#/services/texts';
import { TAB_BAR_HEIGHT } from './TabBar';

type Choice = {
  event: string;
  door: 'requirements' | 'addListing';
  glyph: string;
  title: TextKey;
  text: TextKey;
  testID?: string;
};

const CHOICES: Choice[] = [
  {
    event: events.MM_SCREEN_NAVIGATION,
    door: 'requirements',
    glyph: ICONOGRAPHY.DOC,
    title: 'homeRevamp.matchmaker',
    text: 'postProperty.common.shareYourReq',
    testID: 'PP_CLICK',
  },
  {
    event: events.PP_SCREEN_NAVIGATION,
    door: 'addListing',
    glyph: ICONOGRAPHY.POSTPROPERTY,
    title: 'postProperty.common.postProperty',
    text: 'postProperty.common.shareYourRent',
  },
];

/** What the plus entry offers. It ends above the tab bar, which stays in use. */
export function BottomBarSheet({ onClose }: { onClose: () => void }) {
  const go = useDoor();
  const closeDropdown = () => {
    trackEventName(events.PLUS_ICON_CLOSE);
    onClose();
  };
  const wayOut = useClosePanel(closeDropdown);
  const head = useRef<NativeText>(null);
  useEffect(() => leadReader(head.current), []);
  const choose = ({ event, door }: Choice) => {
    onClose();
    go(door, {}, event);
  };
  return (
    <Animated.View {...wayOut} entering={FadeIn.duration(200)} style={styles.layer}>
      <Press testID="MM_CLICK" aria-label={strings('app.close')} style={styles.dim} onPress={closeDropdown} />
      <Animated.View
        entering={SlideInDown.duration(250)}
        style={styles.sheet}
        role="dialog"
        aria-label={strings('postRequirement.selectOpt')}
      >
        <SheetHead ref={head} title={strings('postRequirement.selectOpt')} onClose={closeDropdown} />
        {CHOICES.map(choice => (
          <Press
            key={choice.door}
            testID={choice.testID}
            look="plain"
            style={styles.card}
            onPress={() => choose(choice)}
          >
            <View style={styles.glyph}>
              <Glyph name={choice.glyph} size={22} color={tone.accent} />
            </View>
            <View style={styles.texts}>
              <Text style={styles.cardTitle}>{strings(choice.title)}</Text>
              <Text style={styles.text} numberOfLines={1}>
                {strings(choice.text)}
              </Text>
            </View>
          </Press>
        ))}
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, start: 0, end: 0, bottom: TAB_BAR_HEIGHT, overflow: 'hidden' },
  dim: { flex: 1, backgroundColor: faded(tone.ink, 0.45) },
  sheet: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    paddingTop: 8,
    paddingBottom: 16,
    gap: 12,
    borderTopStartRadius: 24,
    borderTopEndRadius: 24,
    backgroundColor: tone.white,
  },
  card: { justifyContent: 'flex-start', marginHorizontal: 16, padding: 12, gap: 12, borderRadius: 16 },
  glyph: {
    width: 44,
    height: 44,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.accentTint,
  },
  texts: { flex: 1, gap: 2 },
  cardTitle: { ...fontSize.fontSizeMedium(), ...fonts.fontFamilyMedium(), color: tone.ink },
  text: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
});
