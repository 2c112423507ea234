import { useIsFocused } from '@react-navigation/native';
import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { useDispatch } from 'react-redux';
import { Contained } from '#/components/pages/Contained';
import { tone } from '#/components/theme/colors';
import { waysOnPage } from '#/domain/listing/contactBar';
import { IMAGE, type MediaTab, mediaTabs, VIDEO } from '#/domain/listing/gallery';
import { GalleryCTA } from '#/features/leads/widgets/GalleryCTA';
import { setCurrentGalleryTabIndex } from '#/features/listings/state/detail/actions';
import { selectGalleryTab, selectIsImageZoomed } from '#/features/listings/state/detail/selectors';
import { device } from '#/platform/device';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import type { ScreenProps } from '#/services/screens';
import { useApp } from '#/state/actions';
import { useGalleryEvent } from '../useGallery';
import { useShownMedia } from '../useShownMedia';
import { DarkPage, NoMedia } from '../widgets/DarkPage';
import { DocumentScene } from '../widgets/scenes/DocumentScene';
import type { SceneProps } from '../widgets/scenes/GalleryScene';
import { TabAttachments } from '../widgets/scenes/TabAttachments';
import { TabImageSlides } from '../widgets/scenes/TabImageSlides';
import { TabThreeSixtyDegree } from '../widgets/scenes/TabThreeSixtyDegree';
import { TabVideos } from '../widgets/scenes/TabVideos';
import { STRIP_HEIGHT, TabStrip } from '../widgets/TabStrip';

const CTA_HEIGHT = 72;

/** Any other kind of section is a document. */
const SCENES: Record<string, ComponentType<SceneProps> | undefined> = {
  [IMAGE]: TabImageSlides,
  [VIDEO]: TabVideos,
  [consts.THREE_SIXTY_URL]: TabThreeSixtyDegree,
  [consts.ATTACHMENTS]: TabAttachments,
};

/** The full-screen gallery: a tab for each section, above the advertiser's buttons. */
export function Gallery({ route }: ScreenProps<typeof routes.TABS_GALLERY>) {
  const { opened, parentScreen, screen, ...source } = route?.params ?? {};
  const dispatch = useDispatch();
  const track = useGalleryEvent();
  const media = useShownMedia(source);
  const isFocused = useIsFocused();
  const isZoomed = useApp(selectIsImageZoomed);
  const transitionDuration = useReducedMotion() ? 0 : 300;
  const wanted = useApp(selectGalleryTab);
  const tabs = media ? mediaTabs(media) : [];
  const current = tabs.find(({ keys }) => keys === wanted) ?? tabs[0];
  /** Scenes mount on the first visit of their tab and then keep their state. */
  const [visited, setVisited] = useState<string[]>([]);
  if (!media || !current) return <NoMedia />;

  const choose = ({ keys, title, type }: MediaTab) => {
    track(events.GALLERY_TAB_CLICKED_EVENT, { [params.TAB_NAME]: title, [params.TAB_TYPE]: type });
    setVisited([...new Set([...visited, current.keys])]);
    dispatch(setCurrentGalleryTabIndex(keys));
  };

  const { view, auction } = media;
  const hasContact = !auction && view.kind !== 'plan' && waysOnPage(view).length > 0;
  const hasStrip = !hasContact || tabs.length > 1;
  const barHeight = (hasStrip ? STRIP_HEIGHT : 0) + (hasContact ? CTA_HEIGHT : 0) + device.insets.bottom;

  return (
    <DarkPage testID="gallery">
      <View style={[styles.scenes, { marginBottom: barHeight }]}>
        {tabs.map(tab => {
          const Scene = SCENES[tab.type] ?? DocumentScene;
          const isShown = tab === current;
          return isShown || visited.includes(tab.keys) ? (
            <View key={tab.keys} role="tabpanel" style={isShown ? styles.scenes : styles.hidden}>
              <Contained>
                <Scene
                  media={media}
                  tab={tab}
                  isCurrent={isShown && isFocused}
                  opened={opened}
                  underBar={barHeight}
                />
              </Contained>
            </View>
          ) : null;
        })}
      </View>
      <Animated.View style={[styles.bar, { transitionDuration, height: isZoomed ? 0 : barHeight }]}>
        {hasStrip ? <TabStrip tabs={tabs} current={current} onChoose={choose} /> : null}
        {hasContact ? (
          <View style={styles.contact}>
            <GalleryCTA
              view={view}
              place={{
                screen: parentScreen ?? routes.TABS_GALLERY,
                source: screen,
                previous: parentScreen,
                from: parentScreen,
              }}
            />
          </View>
        ) : null}
      </Animated.View>
    </DarkPage>
  );
}

const styles = StyleSheet.create({
  scenes: { flex: 1 },
  hidden: { display: 'none' },
  contact: { height: CTA_HEIGHT, justifyContent: 'center', paddingHorizontal: 16 },
  // It lies over the page, so that hiding it resizes no scene: a resized pager would drop its zoom.
  bar: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    overflow: 'hidden',
    backgroundColor: tone.white,
    transitionProperty: 'height',
    transitionTimingFunction: 'linear',
  },
});
