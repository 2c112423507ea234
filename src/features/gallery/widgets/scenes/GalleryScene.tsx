import { useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import type { Media, MediaTab } from '#/domain/listing/gallery';
import { galleryHeading } from '#/domain/listing/galleryTexts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { shareProperty } from '../../files';
import { type GalleryParams, useGalleryEvent } from '../../useGallery';
import { OverlayButton, TopDescription } from '../TopDescription';

export type SceneProps = {
  media: Media;
  tab: MediaTab;
  /** Players, documents and web pages load only while their tab is the current one. */
  isCurrent: boolean;
  /** The `content` of the entry to start with. */
  opened?: string;
  /** The height of the tab bar, which hides for a zoomed image. */
  underBar: number;
};

type ActionProps = {
  media: Media;
  onPressDownload?: () => void;
  size?: { isFullScreen: boolean; setisFullScreen: (isFullScreen: boolean) => void };
  /** Attached to the share. */
  imageUrl?: string;
};

/** The column of download, size and share buttons. */
const LikeShareToggleZoom = ({ media, onPressDownload, size, imageUrl }: ActionProps) => (
  <View style={styles.actions}>
    {onPressDownload ? <OverlayButton icon={ICONOGRAPHY.DOWNLOAD_NEW} onPress={onPressDownload} /> : null}
    {size ? (
      <OverlayButton
        icon={size.isFullScreen ? ICONOGRAPHY.COLLAPSE : ICONOGRAPHY.EXPAND}
        label={strings(size.isFullScreen ? 'bigGallery.collapse' : 'action.expand')}
        onPress={() => size.setisFullScreen(!size.isFullScreen)}
      />
    ) : null}
    <OverlayButton icon={ICONOGRAPHY.SHARE} onPress={() => shareProperty(media, imageUrl)} />
  </View>
);

type GallerySceneProps = ActionProps & {
  /** What is shown, for the close event. */
  shown: { type: string; type_id?: string };
  /** False leaves only the close button. */
  showDesc?: boolean;
  /** How far the content reaches under the tab bar. */
  underBar?: number;
  counter?: ReactNode;
  belowBar?: ReactNode;
  children: ReactNode;
};

/** The frame of every tab: the title bar and the buttons over its content. */
export function GalleryScene({
  shown,
  showDesc = true,
  counter,
  belowBar,
  underBar = 0,
  children,
  ...actions
}: GallerySceneProps) {
  const track = useGalleryEvent();
  const { view, auction } = actions.media;
  const { bidding } = (useRoute().params ?? {}) as GalleryParams;
  const bids = useApp(state => bidding?.(state), shallowEqual);
  const heading = { view, auction: auction && { ...auction, ...bids } };
  return (
    <View style={styles.scene}>
      <View style={[styles.content, { marginBottom: -underBar }]}>{children}</View>
      <TopDescription
        {...(showDesc && galleryHeading(heading, shown.type === 'brochure'))}
        counter={counter}
        onbtnClose={() => track(events.CLOSE_GALLERY_EVENT, shown)}
      >
        {belowBar}
      </TopDescription>
      {showDesc ? <LikeShareToggleZoom {...actions} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  scene: { flex: 1 },
  content: { flex: 1, zIndex: 0, justifyContent: 'center', overflow: 'hidden' },
  actions: { position: 'absolute', bottom: 16, end: 16, gap: 12 },
});
