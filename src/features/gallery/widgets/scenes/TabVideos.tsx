import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { VideoComponent } from '#/components/pictures/VideoComponent';
import { VIDEO } from '#/domain/listing/gallery';
import { getValidVideoId } from '#/domain/listing/media';
import { lockPortrait, turnScreen } from '#/platform/phone';
import { useWindowWidth } from '#/platform/windowSize';
import { GalleryScene, type SceneProps } from './GalleryScene';

/** The video that was tapped, or else the first. The screen turns while the player is full screen. */
export function TabVideos({ media, tab: { items }, isCurrent, opened }: SceneProps) {
  const width = useWindowWidth();
  const link = (items.find(({ content }) => content === opened) ?? items[0])?.content;
  // A player that goes while it fills the screen doesn't tell of it.
  useEffect(() => {
    if (!isCurrent) return;
    lockPortrait();
    return () => {
      lockPortrait();
    };
  }, [isCurrent]);
  return (
    <GalleryScene media={media} shown={{ type: VIDEO, type_id: link }}>
      {isCurrent ? (
        <VideoComponent
          url={getValidVideoId(link)}
          width={width}
          height={(width * 9) / 16}
          isVideoPlaying
          onFullScreenChange={isFull => turnScreen(isFull ? 'landscape' : 'portrait')}
          videoContainer={styles.player}
        />
      ) : null}
    </GalleryScene>
  );
}

const styles = StyleSheet.create({ player: { borderRadius: 0 } });
