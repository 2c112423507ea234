import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { WebPage } from '#/components/pages/WebPage';
import { tone } from '#/components/theme/colors';
import { address, hosts, videoAddress } from '#/services/address';
import { strings } from '#/services/texts';

type VideoComponentProps = {
  /** The video's id, as `getValidVideoId` reads it from a link. */
  url?: string | null;
  width?: number;
  height?: number;
  /** Starts by itself. To stop it, unmount it. */
  isVideoPlaying?: boolean;
  onFullScreenChange?: (isFullScreen: boolean) => void;
  videoContainer?: StyleProp<ViewStyle>;
};

const FULL_SCREEN = 'fullScreen:';
/** iPhones report full screen on the video element, all others on the document. */
const REPORT_FULL_SCREEN = `['fullscreenchange', 'webkitbeginfullscreen', 'webkitendfullscreen'].forEach(function (name) {
  document.addEventListener(name, function () {
    var isFull = name === 'webkitbeginfullscreen' || Boolean(document.fullscreenElement);
    window.ReactNativeWebView.postMessage('${FULL_SCREEN}' + isFull);
  }, true);
})`;

/** The embedded player of a hosted video. */
export function VideoComponent(props: VideoComponentProps) {
  const { url, width, height, isVideoPlaying, onFullScreenChange, videoContainer } = props;
  if (!url) return null;
  const uri = address('', videoAddress('player', url), { autoplay: isVideoPlaying ? 1 : undefined });
  return (
    <View style={[styles.video, { width, height }, videoContainer]}>
      <WebPage
        isPrivate
        isPlayer
        isDark
        title={strings('app.video')}
        // The video host refuses players that don't name the site that embeds them.
        source={{ uri, headers: { Referer: hosts().web } }}
        script={REPORT_FULL_SCREEN}
        onMessage={text => {
          if (text.startsWith(FULL_SCREEN)) onFullScreenChange?.(text.endsWith('true'));
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  video: { borderRadius: 12, overflow: 'hidden', backgroundColor: tone.ink },
});
