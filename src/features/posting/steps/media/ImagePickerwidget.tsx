import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { Touch } from '#/components/buttons/Touch';
import { ImageRenderWidget } from '#/components/fields/upload/ImageRenderWidget';
import { type SourceOption, SourceSheet } from '#/components/fields/upload/SourceSheet';
import { UploadImageDocWidget } from '#/components/fields/upload/UploadImageDocWidget';
import { showProblem } from '#/components/notices/outcomes';
import { Picture } from '#/components/pictures/Picture';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fileAddress } from '#/domain/files/address';
import {
  ERROR_IMG_EXTENSION_IDENTIFIER,
  ERROR_MAX_IMG_IDENTIFIER,
  MAX_IMG_LIMIT,
  MAX_IMG_SIZE,
} from '#/domain/files/limits';
import type { ListingImage } from '#/domain/posting/sections';
import { useWindowWidth } from '#/platform/windowSize';
import { fill } from '#/services/formats';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { listingPhotos } from '../../files/listingPhotos';
import { confirmDelete } from '../../files/messages';
import { pickFailureText, takePhotos, withNames } from '../../files/photos';
import type { PhotoUpload } from '../../files/useUploads';
import { deleteImages } from '../../state/media';

const MOST_IN_ONE_PICK = 10;

type Props = {
  photos: readonly ListingImage[];
  /** Addresses on the phone, by the photos' names. */
  copies: Record<string, string>;
  upload: PhotoUpload;
};

/** A listing's photos: the box that adds and uploads them, and a tile for each. */
export function ImagePickerwidget({ photos, copies, upload }: Props) {
  const sheet = useRef<SheetHandle>(null);
  const { unsent } = upload;
  const count = photos.length + unsent.length;

  const pickFrom = ({ source }: SourceOption) =>
    takePhotos(source, MOST_IN_ONE_PICK)
      .then(pick => {
        const { photos: added, hasUnSupportedFile, unsupported } = listingPhotos(pick, count);
        if (hasUnSupportedFile) showProblem(withNames(strings(ERROR_IMG_EXTENSION_IDENTIFIER), unsupported));
        if (added.length) upload.send(added);
      })
      .catch(failure => showProblem(pickFailureText(failure, MAX_IMG_SIZE)));

  const title = strings('postProperty.form.addPhoto');
  const labelAt = (index: number) => `${strings('upload.photo')} ${index + 1}`;
  return (
    <View style={styles.list}>
      <UploadImageDocWidget
        icon={ICONOGRAPHY.GALLERY}
        iconSize={30}
        desText={title}
        boxStyle={styles.box}
        uploadDoc={() =>
          count >= MAX_IMG_LIMIT
            ? showProblem(fill(strings(ERROR_MAX_IMG_IDENTIFIER), { COUNT: MAX_IMG_LIMIT }))
            : sheet.current?.open()
        }
      />
      {photos.map((photo, index) => (
        <PhotoTile key={photo.name} photo={photo} copy={copies[photo.name]} label={labelAt(index)} />
      ))}
      <ImageRenderWidget
        isStaggeredView
        isHideText
        data={unsent.map(({ file: { name, uri }, state, share }, index) => ({
          name,
          label: labelAt(photos.length + index),
          uri,
          state,
          share,
        }))}
        onRemove={index => upload.remove(unsent[index]?.file)}
        onRetry={() => upload.send()}
      />
      <SourceSheet ref={sheet} title={title} onSourceSelect={pickFrom} />
    </View>
  );
}

function PhotoTile({ photo, copy, label }: { photo: ListingImage; copy?: string; label: string }) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const height = useWindowWidth() * 0.3;
  const view = () =>
    navigation.push(routes.POST_PROPERTY_IMAGE_PAGE_ROUTE, {
      image: photo.name,
      property_id: photo.property_id,
    });
  return (
    <View>
      <Touch isLarge fade={0.8} aria-label={label} onPress={view} style={styles.tile}>
        <Picture source={copy ?? fileAddress(photo)} style={{ height }} />
      </Touch>
      <RoundButton
        look="disc"
        source={ICONOGRAPHY.CLOSE}
        label={`${strings('action.delete')}, ${label}`}
        onPress={() => confirmDelete(false, () => dispatch(deleteImages({ bodyData: { image: photo } })))}
        style={styles.remove}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 12 },
  box: { flexDirection: 'column', gap: 6, minHeight: 112 },
  tile: { borderRadius: 12, overflow: 'hidden', backgroundColor: tone.mist },
  remove: { position: 'absolute', top: 8, end: 8 },
});
