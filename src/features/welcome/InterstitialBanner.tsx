/*
 * Shows a full-page promotion on a gradient: three title lines, three ticked points, a picture and
 * a logo if there is one. The words come from the texts service and the pictures from the store,
 * through `selectPromotion`. The round button and the page's own `onClose` both run `close`, which
 * clears the flag in `tavrikFlagReducer`. `isPromotionDue` in state/promotion.ts reads that flag
 * along with its other conditions; this component does not ask it, so the check belongs to whoever
 * renders it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { topInset } from '#/components/headers/HeaderRow';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { OverPage } from '#/components/sheets/OverPage';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { selectPromotion, updateTavrikBannerStatus } from './state/promotion';

/** Promotes the price estimate, once: closed in any way, it never comes back. */
export function InterstitialBanner() {
  const dispatch = useAppDispatch();
  // The selector gives `undefined` while the banner data is missing. The empty object keeps the
  // destructuring from throwing then: the picture gets no source and the foot is left out.
  const { promptImage, logo } = useApp(selectPromotion) ?? {};
  // The flag says whether the banner may still show, so closing stores `false`.
  const close = () => dispatch(updateTavrikBannerStatus(false));
  // Runs once for each mount, so later renders, such as one after the pictures change, send no
  // second display event.
  useEffect(() => {
    trackEventName(events.FULL_BANNER_DISPLAY_EVENT, { banner_type: 'tavrik', screen_type: consts.HOME });
  }, []);
  // `as const` keeps the keys literal, so that each joined name can be checked as a text key.
  const titles = (['titleText1', 'titleText2', 'titleText3'] as const).map(key =>
    strings(`postProperty.banner.${key}`),
  );
  // The titles are joined into one label, so "A", "B" and "C" are announced as "A B C". Each title
  // is also its own key, so the three must differ. The line at index 1, the middle one, gets the
  // larger style.
  return (
    <OverPage transparent animationType="fade" aria-label={titles.join(' ')} onClose={close}>
      <LinearGradient colors={[tone.accentDeep, tone.accent]} style={styles.page}>
        <ScrollView testID={testIds.SUCCESSMODAL} bounces={false} contentContainerStyle={styles.content}>
          <RoundButton
            testID="closeButton"
            source={ICONOGRAPHY.CLOSE}
            look="glass"
            onPress={close}
            style={styles.close}
          />
          <View>
            {titles.map((title, line) => (
              <Text key={title} style={[styles.title, line === 1 && styles.main]}>
                {title}
              </Text>
            ))}
          </View>
          <View style={styles.points}>
            {(['InterText1', 'InterText2', 'InterText3'] as const).map(key => (
              <View key={key} style={styles.point}>
                <Glyph name={ICONOGRAPHY.TICK_OUTLINE} size={20} color={tone.white} />
                <Text style={styles.text}>{strings(`postProperty.banner.${key}`)}</Text>
              </View>
            ))}
          </View>
          <Picture source={promptImage} fit="contain" style={styles.picture} />
          {logo ? (
            <View style={styles.foot}>
              <Text style={styles.by}>{strings('postProperty.banner.powerby')}</Text>
              <Picture source={logo} fit="contain" style={styles.logo} />
            </View>
          ) : null}
        </ScrollView>
      </LinearGradient>
    </OverPage>
  );
}

/**
 * `flexGrow` lets short content fill the page while long content scrolls. The picture takes the
 * spare height but keeps at least 140. `main` lies over `title`, so it names only the family and
 * the size.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: {
    flexGrow: 1,
    gap: 24,
    paddingTop: topInset() + 6,
    paddingHorizontal: 24,
    paddingBottom: device.insets.bottom + 24,
  },
  close: { alignSelf: 'flex-end' },
  title: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeExtraLarge(), color: tone.white },
  main: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeExtraXXXLarge() },
  points: { gap: 12 },
  point: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { ...fontSize.fontSizeMedium(), flexShrink: 1, color: tone.white },
  picture: { flexGrow: 1, width: '100%', minHeight: 140 },
  foot: { alignItems: 'center', gap: 8 },
  by: { ...fontSize.fontSizeSmallRegular(), color: tone.accentLine },
  logo: { width: 120, height: 36 },
});
