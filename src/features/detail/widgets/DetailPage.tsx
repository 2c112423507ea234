import { type ReactNode, useState } from 'react';
import { type NativeScrollEvent, StyleSheet, View } from 'react-native';
import { HEADER_HEIGHT } from '#/components/headers/HeaderRow';
import { useBackKey } from '#/components/pages/back';
import { Contained } from '#/components/pages/Contained';
import { MEDIA_OVERLAP } from '#/components/pages/DetailSection';
import { Page } from '#/components/pages/Page';
import { usePropertyBanners } from '#/features/banners/usePropertyBanners';
import { useLeaveDetail } from '#/features/listings/leaveDetail';
import { type OpenListing, useTrackDetail } from '#/features/listings/openListing';
import { DetailHeader, type DetailHeaderProps } from '#/features/listings/widgets/header/DetailHeader';
import { device } from '#/platform/device';
import { useFirstFrame } from '#/platform/idle';
import { NearScroll } from '#/platform/near';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { getPropertyDetailCarousalHeight } from '#/services/operators';
import { PageAnchors, ScrollListeners, useDetailScroll, usePageAnchors } from '../scroll';
import type { Opened } from '../useOpenListing';
import { type Block, BlockList, type Blocks } from './BlockList';
import { ListingFailure } from './ListingFailure';
import { NextPreviousPropProjectCta } from './NextPrevious';
import { DetailPropertySkeleton } from './placeholders';

type DetailPageProps = {
  opened: Opened;
  header?: Pick<DetailHeaderProps, 'menu' | 'saving' | 'label' | 'onShared'>;
  blocks: Blocks;
  /** Stays at the foot, below the scrolling blocks. */
  bar?: Block;
  /** The page was opened from the results, and leads on to its neighbours there. */
  isEnableNextPrev?: boolean;
  /** Its index in the results, where the page before has told it. */
  position?: number;
  isFromPlotDeeplink?: boolean;
  /** Sheets and other overlays. */
  children?: ReactNode;
};

function backEventOf({ kind, place }: OpenListing) {
  const on = (event: string, screen_name: string, more?: object) =>
    [event, { screen_name, ...more }] as const;
  if (kind === 'project') return on(events.CDP_SRP_BACK_EVENT, consts.CDP_PAGE);
  if (kind === 'unit') return on(events.CDP_U_CDP_BACK_EVENT, consts.CDP_U_PAGE);
  if (kind === 'auction')
    return on(events.AUCTION_ADP_SRP_BACK_EVENT, consts.ADP_PAGE, { back_type: consts.ADP_BACK_BUTTON });
  const isAbroad = place.screen === consts.INTERNATIONAL_PAGE;
  return on(events.PDP_SRP_BACK_EVENT, isAbroad ? consts.INTERNATIONAL : consts.PDP_PAGE);
}

/** The frame of every detail page: a header over the scrolling blocks, and a bar at the foot. */
export function DetailPage(props: DetailPageProps) {
  const {
    opened,
    header,
    blocks,
    bar: Bar,
    isEnableNextPrev,
    position,
    isFromPlotDeeplink,
    children,
  } = props;
  const { failed, retry } = opened;
  const listing = failed ? undefined : opened.listing;
  const [listeners] = useState(() => new Set<(event: NativeScrollEvent) => void>());
  const { scrollRef, contentRef, anchor } = usePageAnchors();
  const isFirstFrame = useFirstFrame();
  // Requested soon after the record, so that the viewing line doesn't push in later.
  usePropertyBanners(!isFirstFrame);
  const trackDetail = useTrackDetail();
  const leave = useLeaveDetail(isFromPlotDeeplink);
  const goBack = () => {
    if (listing) trackDetail(...backEventOf(listing));
    leave();
  };
  useBackKey(goBack);

  return (
    <ScrollListeners value={listeners}>
      <Page testID="detailPage">
        <FloatingHeader
          key={failed}
          {...header}
          isClear={!failed}
          // Whoever goes on to the next listing finds the same buttons there, which would blink.
          listing={isFirstFrame && position === undefined ? undefined : listing}
          onBack={goBack}
        />
        <View style={styles.body}>
          {listing ? (
            <NearScroll
              ref={scrollRef}
              testID="detailBlocks"
              keyboardShouldPersistTaps="handled"
              showsVerticalScrollIndicator={false}
              scrollEventThrottle={32}
              onScroll={({ nativeEvent }) => {
                anchor.moved(nativeEvent.contentOffset.y);
                for (const listener of listeners) listener(nativeEvent);
              }}
              contentContainerStyle={isEnableNextPrev && styles.belowTabs}
            >
              <View ref={contentRef} collapsable={false}>
                <PageAnchors value={anchor}>
                  <BlockList listing={listing} blocks={blocks} isFirstFrame={isFirstFrame} />
                </PageAnchors>
              </View>
            </NearScroll>
          ) : failed ? (
            <ListingFailure failure={failed} onRetry={retry} onBack={goBack} />
          ) : (
            <DetailPropertySkeleton />
          )}
          {isEnableNextPrev && opened.listing && !isFirstFrame ? (
            <NextPreviousPropProjectCta id={opened.listing.view.id} position={position} />
          ) : null}
        </View>
        {Bar && listing && !isFirstFrame ? (
          <Contained>
            <Bar listing={listing} />
          </Contained>
        ) : null}
        {children}
      </Page>
    </ScrollListeners>
  );
}

/** Clear over the media, solid once that has scrolled away. */
function FloatingHeader(props: DetailHeaderProps) {
  const [isClear, setIsClear] = useState(props.isClear);
  useDetailScroll(({ contentOffset }) => {
    const covered = device.insets.top + HEADER_HEIGHT + MEDIA_OVERLAP;
    setIsClear(contentOffset.y < getPropertyDetailCarousalHeight() - covered);
  });
  return (
    <View style={styles.header}>
      <DetailHeader {...props} isClear={isClear} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, start: 0, end: 0, zIndex: 1, pointerEvents: 'box-none' },
  body: { flex: 1, overflow: 'hidden' },
  belowTabs: { paddingBottom: 64 },
});
