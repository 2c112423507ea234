import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { fileAddress } from '#/domain/files/address';
import { device } from '#/platform/device';
import type { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { FileViewer } from '../files/FileViewer';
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

  const remove = () =>
    confirmDelete(isPdf, () => {
      onDelete?.();
      navigation.goBack();
    });

  return (
    <FileViewer
      address={image && fileAddress({ name: image, property_id }, baseUrl)}
      isPdf={isPdf}
      label={image}
    >
      {showDeleteBtn ? (
        <View style={styles.foot}>
          <Press look="danger" text={strings('subUser.delete')} onPress={remove} style={styles.remove} />
        </View>
      ) : null}
    </FileViewer>
  );
}

const styles = StyleSheet.create({
  foot: { position: 'absolute', bottom: device.insets.bottom + 20, alignSelf: 'center', width: '40%' },
  remove: { alignSelf: 'stretch' },
});
