import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ResumableZoom } from 'react-native-zoom-toolkit';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { RoundButton } from '#/components/buttons/RoundButton';
import { Picture } from '#/components/pictures/Picture';
import { faded, tone } from '#/components/theme/colors';
import { fileAddress } from '#/domain/files/address';
import { DarkPage } from '#/features/gallery/widgets/DarkPage';
import { device } from '#/platform/device';
import { PdfFrame } from '#/platform/PdfFrame';
import { useWindowHeight, useWindowWidth } from '#/platform/windowSize';
import type { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { confirmDelete } from '../files/messages';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.POST_PROPERTY_IMAGE_PAGE_ROUTE]: {
      /** The file's stored name. */
      image: string;
      /** The listing that a photo was saved with; without it the file is at its temporary address. */
      property_id?: string | number;
      isPdf?: boolean;
      baseUrl?: string;
      showDeleteBtn?: boolean;
      onDelete?: () => void;
    };
  }
}

/** An uploaded photo or PDF file on the whole screen. Deleting it is left to the page that opened it. */
export function PostPropertyImage({ route }: ScreenProps<typeof routes.POST_PROPERTY_IMAGE_PAGE_ROUTE>) {
  const { image = '', property_id, isPdf = false, baseUrl, showDeleteBtn, onDelete } = route?.params ?? {};
  const navigation = useAppNavigation();
  const screen = { width: useWindowWidth(), height: useWindowHeight() };
  const [animating, setAnimating] = useState(image !== '');
  const address = fileAddress({ name: image, property_id }, baseUrl);
  const loaded = () => setAnimating(false);

  const remove = () =>
    confirmDelete(isPdf, () => {
      onDelete?.();
      navigation.goBack();
    });

  return (
    <DarkPage testID="uploadedFile">
      {!image ? null : isPdf ? (
        <PdfFrame address={address} onLoaded={loaded} onFailed={loaded} style={styles.document} />
      ) : (
        <ResumableZoom maxScale={4}>
          <Picture source={address} fit="contain" label={image} onLoadEnd={loaded} style={screen} />
        </ResumableZoom>
      )}
      {animating ? (
        <View style={styles.spinner}>
          <ActivityIndicator aria-label={strings('app.loading')} size="large" color={tone.accentSoft} />
        </View>
      ) : null}
      <RoundButton
        source={ICONOGRAPHY.CLOSE}
        size={40}
        iconSize={16}
        color={tone.white}
        onPress={() => navigation.goBack()}
        style={styles.close}
      />
      {showDeleteBtn ? (
        <View style={styles.foot}>
          <Press look="filled" text={strings('subUser.delete')} onPress={remove} style={styles.remove} />
        </View>
      ) : null}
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
  foot: { position: 'absolute', bottom: device.insets.bottom + 20, alignSelf: 'center', width: '40%' },
  remove: { alignSelf: 'stretch' },
});
