import { StyleSheet, View } from 'react-native';
import { PostPropertyBannerIMG } from '#/components/assets/drawings';
import { Touch } from '#/components/buttons/Touch';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { useDoor } from '#/features/session/useDoor';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';

/** Invites to add a listing. */
export function PostPropertyBanner() {
  const go = useDoor();
  const open = () => {
    trackEventName(events.BANNER_CLICKED, {
      screen_type: events.HOME_SCREEN,
      banner_type: events.POST_PROPERTY_TYPE,
      banner_position: 0,
    });
    go('addListing', {});
  };
  return (
    <Touch isLarge fade={0.85} onPress={open} style={styles.banner}>
      <View style={styles.words}>
        <Text style={styles.title}>{strings('home.postPropertyBannerText')}</Text>
        <View style={styles.button}>
          <Text numberOfLines={1} style={styles.action}>
            {strings('home.postPropertyNow')}
          </Text>
        </View>
      </View>
      <PostPropertyBannerIMG width={112} />
    </Touch>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 128,
    marginHorizontal: 16,
    padding: 16,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: tone.goldTint,
  },
  words: { flex: 1, alignItems: 'flex-start', gap: 12 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.ink },
  button: {
    justifyContent: 'center',
    minHeight: 36,
    paddingHorizontal: 14,
    borderRadius: 12,
    backgroundColor: tone.ink,
  },
  action: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeSmallRegular(), color: tone.white },
});
