import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { files } from '#/components/assets/files';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { tone } from '#/components/theme/colors';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';

/** The ground of the full-screen galleries. */
export const DarkPage = ({ testID, children }: { testID: string; children: ReactNode }) => (
  <GestureHandlerRootView testID={testID} style={styles.page}>
    {children}
  </GestureHandlerRootView>
);

/** For a gallery that has nothing to show, as after a reload in the browser. */
export function NoMedia() {
  const navigation = useAppNavigation();
  return (
    <OutcomePage
      tone="empty"
      picture={files.noPhoto}
      title={strings('bigGallery.noMedia')}
      buttons={[{ text: strings('app.back'), onPress: () => navigation.goBack() }]}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden', backgroundColor: tone.ink } });
