import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Glyph } from '#/components/pictures/Glyph';
import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, shimmer } from '#/components/skeletons/shapes';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { setSrpToMatchMakerData } from '#/domain/search/autofill';
import { selectMatchMaker } from '#/features/banners/selectors';
import {
  getAutoFillData,
  getMatchmakerPropertyAllBannerData,
  isPreviousScreenHome,
  type PropertyBanners,
} from '#/features/banners/state/propertyBanners';
import { useDoor } from '#/features/session/useDoor';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useOnFocus } from '#/state/useOnFocus';

// The saved items lead on to the requirement: agents who look for homes like these.

const FACTS = { [params.PREVIOUS_SCREEN]: consts.HOME, [params.SCREEN_TYPE]: consts.SAVEDITEMS };

type Name = 'savedPropertyBanner' | 'noSavedPropertyBanner';
type Words = NonNullable<NonNullable<PropertyBanners['body_content']>[Name]>;

/** The content service's words, or the app's own where they can't be had; none while they are on their way. */
function useWords(name: Name): Words | undefined {
  const held = useApp(state => selectMatchMaker(state).matchmakerPropertyBannerData);
  const [hasFailed, setHasFailed] = useState(false);
  const { send } = useAnswer(getMatchmakerPropertyAllBannerData.type, {
    failed: () => setHasFailed(true),
  });
  useOnFocus(() => {
    if (!held) send();
  });
  if (!held && !hasFailed) return undefined;
  const words = held?.body_content?.[name] ?? {};
  return {
    ...words,
    title: words.title || strings('profileRevamp.requestYourProperty'),
    description: words.description || strings('profileRevamp.requestPropertySubHeading'),
    ctaTitle: words.ctaTitle || strings('homeRevamp.matchmaker'),
  };
}

/** Follows a saved home for sale, to which its notch points. */
export function SavedPropertyBanner({ firstSavedProperty }: { firstSavedProperty: ListingRecord }) {
  const dispatch = useAppDispatch();
  const go = useDoor();
  const words = useWords('savedPropertyBanner');
  const facts = { ...FACTS, banner_type: consts.SYR };
  const see = useEffectEvent(() => {
    trackEventName(events.SAVEDITEMS_BANNER_VIEWED, facts);
  });
  useEffect(() => see(), []);

  const openPreviewScreen = () => {
    dispatch(getAutoFillData({ autoFillDataResponse: setSrpToMatchMakerData(firstSavedProperty) }));
    dispatch(isPreviousScreenHome(false));
    trackEventName(events.BANNER_CLICKED, facts);
    go('requirements', {
      source: consts.SRP_LIST_PAGE,
      previousScreen: consts.PDP,
      first: { isHomePage: false, location: firstSavedProperty.propertyInfo?.address },
    });
  };
  return (
    <View style={styles.inList}>
      <View style={styles.notch} />
      {words ? (
        <Entry testID={testIds.SAVE_PROPERTIES_BANNER} words={words} onPress={openPreviewScreen} />
      ) : (
        <View style={styles.card}>
          <SavedPropertyBannerSkeleton />
        </View>
      )}
    </View>
  );
}

const SavedPropertyBannerSkeleton = placeholder(
  shimmer([bar('72%', 12), bar('60%', 12, 10), bar('30%', 12, 10), bar('40%', 32, 14, 8)]),
);

/** Stands where nothing is saved yet. */
export function ConnectBroker() {
  const go = useDoor();
  const words = useWords('noSavedPropertyBanner');
  const onOrderPropertyPress = () => {
    trackEventName(events.ORDER_PROPERTIES_CLICKED, FACTS);
    go('requirements', {
      source: consts.HOMECTA,
      previousScreen: consts.HOME,
      first: { isTopCta: false, entryPoint: consts.HOME, screenType: consts.HOMEPAGE },
    });
  };
  return words ? <Entry hasIcons words={words} onPress={onOrderPropertyPress} /> : null;
}

type EntryProps = { words: Words; hasIcons?: boolean; onPress: () => void; testID?: string };

const Entry = ({ words, hasIcons, onPress, testID }: EntryProps) => (
  // Its button says the same to screen readers and the keyboard.
  <Pressable testID={testID} accessible={false} tabIndex={-1} onPress={onPress} style={styles.card}>
    <Text style={styles.title}>{words.title}</Text>
    {[words.description, words.subDescription].map((line, index) =>
      line ? (
        <View key={line} style={styles.line}>
          {hasIcons ? (
            <Glyph name={index ? ICONOGRAPHY.CALLING : ICONOGRAPHY.EDIT_FORM} size={22} color={tone.accent} />
          ) : null}
          <Text style={styles.text}>{line}</Text>
        </View>
      ) : null,
    )}
    <Press look="filled" text={words.ctaTitle} onPress={onPress} style={styles.button} />
  </Pressable>
);

const styles = StyleSheet.create({
  inList: { paddingTop: 4 },
  notch: {
    position: 'absolute',
    top: -3,
    start: '15%',
    width: 15,
    height: 15,
    backgroundColor: tone.accentTint,
    transform: [{ rotate: '45deg' }],
  },
  card: { gap: 10, marginHorizontal: 16, padding: 16, borderRadius: 16, backgroundColor: tone.accentTint },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), color: tone.ink },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { ...fontSize.fontSizeRegular(), flexShrink: 1, color: tone.quiet },
  button: { marginTop: 4 },
});
