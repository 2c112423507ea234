import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, useReducedMotion } from 'react-native-reanimated';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch, type TouchProps } from '#/components/buttons/Touch';
import { BackButtonComponent } from '#/components/headers/BackButtonComponent';
import { HEADER_HEIGHT, HeaderRow } from '#/components/headers/HeaderRow';
import { Picture } from '#/components/pictures/Picture';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { ListingView } from '#/domain/listing/listing';
import { itemOf } from '#/domain/listing/marks';
import { useSaved } from '#/features/saved/useSaved';
import { device } from '#/platform/device';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useLeaveDetail } from '../../leaveDetail';
import { type OpenListing, selectEventData, useTrackDetail } from '../../openListing';
import { shareListing, shareMessage, sharePicture } from '../../share';
import { DetailMenu, type DetailMenuEntry } from './DetailMenu';

/** Milliseconds in which the bar and its words come up over the media. */
const FADE = 200;

type Saving = NonNullable<Parameters<typeof useSaved>[1]>;

export type DetailHeaderProps = {
  /** Without one, only the back button shows. */
  listing?: OpenListing;
  /** Lies over the page's media; otherwise it is a white bar with the title and the price. */
  isClear?: boolean;
  /** The entries behind the three-dots button. */
  menu?: readonly DetailMenuEntry[];
  /**
   * The `parent` saved with a unit or plot, the `children` removed with a project or plan, an auction's `events`;
   * false where nothing can be saved.
   */
  saving?: Saving | false;
  /** Shared in place of the listing's own link and picture. */
  shared?: { message: string; picture?: string };
  /** Next to the back button while the header is clear, such as an auction's status. */
  label?: ReactNode;
  /** Replaces the plain back step. */
  onBack?: () => void;
  /** Replaces the share event. */
  onShared?: () => void;
};

/** The top bar of every detail page and of the screens that it opens: back, save, share and menu. */
export function DetailHeader(props: DetailHeaderProps) {
  const { listing, isClear, menu, saving, shared, label, onBack, onShared } = props;
  const leave = useLeaveDetail();
  const trackDetail = useTrackDetail();
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const solid = { opacity: isClear ? 0 : 1, transitionDuration: useReducedMotion() ? 0 : FADE };
  const [price] = listing?.view.prices ?? [];

  const share = async ({ view, isAbroad }: OpenListing) => {
    await shareListing(shared?.message ?? shareMessage(view), shared ? shared.picture : sharePicture(view));
    if (onShared) onShared();
    else
      trackDetail(isAbroad ? events.SHARE_INTERNATIONAL_PROP_DETAILS_EVENT : events.SHARE_PROP_DETAILS_EVENT);
  };

  // Above a failure it is the header of any other page.
  if (!listing && !isClear) return <HeaderRow start={<BackButtonComponent onPress={onBack ?? leave} />} />;
  return (
    <View testID="detailHeader" style={styles.header}>
      <Animated.View style={[styles.ground, isClear && styles.untouched, solid]} />
      <Button
        glyph={ICONOGRAPHY.ARROW_BACK}
        aria-label={strings('app.back')}
        onPress={onBack ?? leave}
        turns
      />
      <View style={styles.middle}>
        {isClear ? (
          label
        ) : (
          <Animated.View aria-hidden entering={FadeIn.duration(FADE)}>
            <Text numberOfLines={1} style={styles.title}>
              {listing?.view.info.title}
            </Text>
            {price ? (
              <Text numberOfLines={1} style={styles.price}>{`${price.amount} ${price.unit}`}</Text>
            ) : null}
          </Animated.View>
        )}
      </View>
      {listing ? (
        <>
          {saving === false ? null : <SaveButton view={listing.view} saving={saving} />}
          <Button
            glyph={ICONOGRAPHY.SHARE}
            aria-label={strings('action.share')}
            onPress={() => share(listing)}
            turns
          />
        </>
      ) : null}
      {listing && menu?.length ? (
        <>
          <Button
            glyph={ICONOGRAPHY.THREE_DOTS}
            aria-label={strings('action.more')}
            onPress={() => setIsMenuOpen(true)}
          />
          {isMenuOpen ? <DetailMenu entries={menu} onClose={() => setIsMenuOpen(false)} /> : null}
        </>
      ) : null}
    </View>
  );
}

/** On an auction's page the heart follows the auction, not its property. */
const savedItemOf = (view: ListingView) =>
  view.kind === 'auction'
    ? {
        id: view.parent,
        propIdentityTypeId: view.record.propIdentityTypeId,
        propertyFor: consts.PROPERTY_AUCTION,
      }
    : itemOf(view);

function SaveButton({ view, saving }: { view: ListingView; saving?: Saving }) {
  const eventData = useApp(selectEventData);
  const { saved, set } = useSaved(savedItemOf(view), {
    texts: view.kind,
    events: {
      save: events.SAVE_PROP_DETAILS_EVENT,
      unsave: events.UNSAVE_PROP_DETAILS_EVENT,
      params: () => eventData ?? {},
    },
    ...saving,
  });
  return (
    <Button
      glyph={saved ? ICONOGRAPHY.HEART_FILL : ICONOGRAPHY.HEART}
      color={saved ? tone.red : tone.ink}
      aria-label={strings(saved ? 'action.saved' : 'action.save')}
      aria-selected={saved}
      onPress={() => set(!saved)}
    />
  );
}

type ButtonProps = TouchProps & { glyph: string; color?: string; turns?: boolean };

const Button = ({ glyph, color = tone.ink, turns, ...touch }: ButtonProps) => (
  <Touch {...touch} isLarge style={styles.button}>
    <View style={styles.disc}>
      <Picture source={glyph} size={20} tint={color} mirror={turns ? 'rtl' : 'never'} />
    </View>
  </Touch>
);

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    height: device.insets.top + HEADER_HEIGHT,
    paddingTop: device.insets.top,
    paddingHorizontal: 10,
    pointerEvents: 'box-none',
  },
  ground: {
    ...StyleSheet.absoluteFill,
    borderBottomWidth: 1,
    borderColor: tone.line,
    backgroundColor: tone.white,
    transitionProperty: 'opacity',
  },
  untouched: { pointerEvents: 'none' },
  middle: { flex: 1, paddingHorizontal: 4, pointerEvents: 'none' },
  title: fonts.fontFamilySemiBold(),
  price: { ...fontSize.fontSizeSmall(), color: tone.quiet },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: faded(tone.white, 0.92),
  },
});
