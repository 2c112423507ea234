/*
 * Draws a tappable entry, a logo, a panel for something reached, an invitation to share the app
 * and a scrolling page. Each is a plain function of its props without state, and presses go
 * straight to the caller's callback, except in the sharing card, which records the event and opens
 * the sharing itself. The scrolling page puts its children into the header of a `FlatList` without
 * rows; the caller's props are spread first, so a `data` or `renderItem` among them has no effect.
 * Direction and texts are read while rendering, so a change of language shows with the next
 * render.
 */
import type { ReactElement } from 'react';
import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import { Rent } from '#/components/assets/drawings';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { IMAGES } from '#/components/assets/images';
import { Press } from '#/components/buttons/Press';
import { Touch } from '#/components/buttons/Touch';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { GradiantText } from '#/components/words/GradiantText';
import { Text } from '#/components/words/Text';
import { isRTL } from '#/platform/direction';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { getAppShareLink, shareWithOtherApps } from '#/services/phone';
import { strings } from '#/services/texts';
import { COLOR_BLACK_700, COLOR_ERROR, COLOR_SECONDARY } from './colors';

/**
 * Everything is optional. Without `onPress` the entry still reacts to touch but does nothing, and
 * without `svgSource` it shows a white `Rent` drawing.
 */
type PropertyItemProps = {
  propertyTitle?: string;
  propertyDesc?: string;
  name?: string;
  /**
   * Receives the entry's own `name`, so one handler can serve a whole list of entries and tell
   * them apart.
   */
  onPress?: (name?: string) => void;
  /**
   * Has three effects at once: it disables the press, removes the arrow at the end and shows the
   * description in capitals in the error colour.
   */
  isComingSoon?: boolean;
  /** Draws the glyph `image` in place of the drawing. */
  isCustomIcon?: boolean;
  /**
   * Read only together with `isCustomIcon`; given alone it is ignored and the drawing is shown.
   */
  image?: string;
  svgSource?: ReactElement;
};

/** An entry with a coloured tile; one that comes soon leads nowhere yet. */
export const PropertyItem = ({
  propertyTitle,
  propertyDesc,
  name,
  onPress,
  isComingSoon,
  isCustomIcon,
  image,
  svgSource = <Rent color={tone.white} />,
}: PropertyItemProps) => (
  <Touch disabled={isComingSoon} fade={0.7} onPress={() => onPress?.(name)} style={styles.entry}>
    <View style={styles.tile}>
      <Picture source={isCustomIcon ? image : svgSource} size={24} tint={tone.white} />
    </View>
    <View style={styles.words}>
      <Text style={styles.entryTitle}>{propertyTitle}</Text>
      <Text style={[styles.entryText, isComingSoon && styles.soon]}>{propertyDesc}</Text>
    </View>
    {isComingSoon ? null : (
      <Picture source={ICONOGRAPHY.ARROW_RIGHT} mirror="rtl" size={16} tint={tone.faint} />
    )}
  </Touch>
);

/** The app's logo near the top of a page. */
export const TextImage = () => (
  <View style={styles.logo}>
    <Picture source={isRTL() ? IMAGES.SELVAR_LOGO_AR : IMAGES.SELVAR_LOGO_EN} />
  </View>
);

type ImageTitleSubTitleProps = {
  /**
   * A finished element here, unlike the `image` of an entry above, which is a string.
   */
  image?: ReactElement;
  title?: string;
  subtitle?: string;
  description?: string;
  /**
   * Shows the cross regardless of `onCrossPress`. Without that callback the press is accepted and
   * nothing happens, so give both together.
   */
  isShowCross?: boolean;
  onCrossPress?: () => void;
};

/** A large panel that says what has been reached. */
export const ImageTitleSubTitle = ({
  image,
  title,
  subtitle,
  description,
  isShowCross,
  onCrossPress,
}: ImageTitleSubTitleProps) => (
  <View style={styles.panel}>
    {isShowCross ? (
      <Touch aria-label={strings('app.close')} onPress={() => onCrossPress?.()} style={styles.cross}>
        <Picture source={IMAGES.CROSS} size={16} tint={tone.ink} />
      </Touch>
    ) : null}
    <Picture source={image} style={styles.drawing} />
    <GradiantText style={styles.panelTitle}>{title}</GradiantText>
    <Text style={styles.subtitle}>{subtitle}</Text>
    <Text style={styles.description}>{description}</Text>
  </View>
);

/**
 * If the configuration has not arrived, the default `{}` leaves all three addresses undefined and
 * the card still renders. The default covers undefined only; null would fail as soon as it is
 * unpacked.
 */
type ShareAppProps = {
  /** The addresses of the app's configuration. */
  appConfig?: { appleStoreUrl?: string; googlePlayStoreUrl?: string; commonUrl?: string };
};

/** Invites to tell others of the app. */
export const ShareApp = ({
  appConfig: { appleStoreUrl, googlePlayStoreUrl, commonUrl } = {},
}: ShareAppProps) => (
  <View style={styles.share}>
    <Picture source={IMAGES.APP_SHARE_IMG} fit="cover" style={styles.sharePicture} />
    <Text style={styles.shareText}>{strings('app.shareAppDesc')}</Text>
    <Press
      look="filled"
      text={strings('app.shareApp')}
      style={styles.shareButton}
      onPress={() => {
        // Recorded before the sharing opens, so it counts presses and not completed shares. The
        // screen name is fixed to the home screen, wherever the card is placed.
        trackEventName(events.SHARE_APP_EVENT, { screenName: events.HOME_SCREEN });
        // The common address goes first, then Apple's, then Google's. All three have the same
        // type, so a swapped order would pass type checking.
        shareWithOtherApps(getAppShareLink(commonUrl, appleStoreUrl, googlePlayStoreUrl), true);
      }}
    />
  </View>
);

/** A page that scrolls as a list does, without rows. */
export const VirtualizedScrollView = ({
  children,
  ...rest
}: Partial<FlatListProps<never>> & { children?: ReactElement }) => (
  <FlatList {...rest} data={[]} renderItem={null} ListEmptyComponent={null} ListHeaderComponent={children} />
);

/**
 * Some values depend on each other. An entry's minimum height of 62 is the tile's 52 plus twice
 * the padding of 5. The cross is positioned absolutely so that it does not push the centred
 * drawing down, and it uses `end`, as the panel uses start and end corners, to follow the writing
 * direction. The sharing card hides its overflow, since the picture's square corners would
 * otherwise cover the rounded border. `soon` stands after `entryText` in its list so that its
 * colour wins.
 */
const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 62, paddingVertical: 5 },
  tile: {
    width: 52,
    height: 52,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR_SECONDARY,
  },
  words: { flex: 1, gap: 2 },
  entryTitle: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.ink },
  entryText: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  soon: { ...fonts.fontFamilySemiBold(), textTransform: 'uppercase', color: COLOR_ERROR },
  logo: { alignItems: 'center', paddingTop: 59 },
  panel: {
    flexGrow: 1,
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 40,
    paddingVertical: 24,
    borderTopStartRadius: 32,
    borderTopEndRadius: 32,
    backgroundColor: tone.white,
  },
  cross: { position: 'absolute', top: 8, end: 8, padding: 14 },
  drawing: { marginTop: 20 },
  panelTitle: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeExtraXXXXLarge(), textAlign: 'center' },
  subtitle: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeMedium(),
    textAlign: 'center',
    color: COLOR_BLACK_700,
  },
  description: { ...fontSize.fontSizeRegular(), lineHeight: 21, textAlign: 'center', color: tone.quiet },
  share: {
    borderWidth: 1,
    borderRadius: 16,
    overflow: 'hidden',
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  sharePicture: { width: '100%', aspectRatio: 16 / 9 },
  shareText: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeLarge(),
    padding: 20,
    textAlign: 'center',
    color: tone.ink,
  },
  shareButton: { marginHorizontal: 20, marginBottom: 20 },
});
