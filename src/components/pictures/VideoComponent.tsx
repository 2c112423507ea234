import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { WebPage } from '#/components/pages/WebPage';
import { tone } from '#/components/theme/colors';
import { strings } from '#/services/texts';

type VideoComponentProps = {
  /** The video's id, as `getValidVideoId` reads it from a link. */
  url?: string | null;
  width?: number;
  height?: number;
  videoContainer?: StyleProp<ViewStyle>;
};

const player = (id: string) =>
  `https://www.youtube-nocookie.com/embed/${encodeURIComponent(id)}?playsinline=1&rel=0`;

/** The embedded player of a hosted video. */
export const VideoComponent = ({ url, width, height, videoContainer }: VideoComponentProps) =>
  url ? (
    <View style={[styles.video, { width, height }, videoContainer]}>
      <WebPage isPrivate title={strings('app.video')} source={{ uri: player(url) }} />
    </View>
  ) : null;

const styles = StyleSheet.create({
  video: { borderRadius: 12, overflow: 'hidden', backgroundColor: tone.ink },
});
