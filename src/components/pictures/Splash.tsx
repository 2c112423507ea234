import { StyleSheet, View } from 'react-native';
import { VIDEOS } from '#/components/assets/motion';
import { tone } from '#/components/theme/colors';
import { hasPageSplash } from '#/platform/splash';

/** What the app shows while it starts. */
export const Splash = () => (
  <View style={styles.page}>{hasPageSplash ? null : <VIDEOS.SPLASH_GIF_REVAMP />}</View>
);

const styles = StyleSheet.create({
  page: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.white,
  },
});
