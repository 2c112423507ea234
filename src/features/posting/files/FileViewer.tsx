import { type ReactNode, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ResumableZoom } from 'react-native-zoom-toolkit';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { Picture } from '#/components/pictures/Picture';
import { faded, tone } from '#/components/theme/colors';
import { DarkPage } from '#/features/gallery/widgets/DarkPage';
import { device } from '#/platform/device';
import { PdfFrame } from '#/platform/PdfFrame';
import { useWindowHeight, useWindowWidth } from '#/platform/windowSize';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';

type FileViewerProps = { address?: string; isPdf?: boolean; label: string; children?: ReactNode };

/** A page that shows one photo or PDF file on the whole screen. */
export function FileViewer({ address, isPdf, label, children }: FileViewerProps) {
  const navigation = useAppNavigation();
  const screen = { width: useWindowWidth(), height: useWindowHeight() };
  const [animating, setAnimating] = useState(Boolean(address));
  const loaded = () => setAnimating(false);
  return (
    <DarkPage testID="uploadedFile">
      {!address ? null : isPdf ? (
        <PdfFrame isFresh address={address} onLoaded={loaded} onFailed={loaded} style={styles.document} />
      ) : (
        <ResumableZoom maxScale={4}>
          <Picture source={address} fit="contain" label={label} onLoadEnd={loaded} style={screen} />
        </ResumableZoom>
      )}
      {animating ? (
        <View style={styles.spinner}>
          <ActivityIndicator aria-label={strings('app.loading')} size="large" color={tone.accentSoft} />
        </View>
      ) : null}
      <RoundButton
        look="disc"
        source={ICONOGRAPHY.CLOSE}
        size={40}
        iconSize={16}
        color={tone.white}
        onPress={() => navigation.goBack()}
        style={styles.close}
      />
      {children}
    </DarkPage>
  );
}

const styles = StyleSheet.create({
  document: { flex: 1, marginTop: device.insets.top + 64, backgroundColor: tone.clear },
  spinner: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  close: {
    position: 'absolute',
    top: device.insets.top + 12,
    end: 12,
    backgroundColor: faded(tone.night, 0.85),
  },
});
