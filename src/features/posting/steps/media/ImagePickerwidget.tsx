import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { Touch } from '#/components/buttons/Touch';
import { type SourceOption, SourceSheet } from '#/components/fields/upload/SourceSheet';
import { UploadImageDocWidget } from '#/components/fields/upload/UploadImageDocWidget';
import { isSignOut, showFailure, showProblem } from '#/components/notices/outcomes';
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
import { useIsSignedIn } from '#/features/session/selectors';
import { useWindowWidth } from '#/platform/windowSize';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { photoForm } from '../../files/listingPhotos';
import { confirmDelete } from '../../files/messages';
import { pickFailureText, takePhotos, withNames } from '../../files/photos';
import { deleteImages, uploadImages } from '../../state/media';

const MOST_IN_ONE_PICK = 10;

type Props = { photos: readonly ListingImage[]; changeLoadingStatus: (isUploading: boolean) => void };

/** A listing's photos: the box that adds and uploads them, and a tile for each. */
export function ImagePickerwidget({ photos, changeLoadingStatus }: Props) {
  const sheet = useRef<SheetHandle>(null);
  const isSignedIn = useIsSignedIn();
  /** Photos whose upload the end of the session has stopped: they go once their person is back. */
  const [stopped, setStopped] = useState<FormData>();
  const upload = useAnswer(uploadImages.type, {
    failed(error, { payload }) {
      if (isSignOut(error)) setStopped(payload.data.bodyData);
      else showFailure(error);
    },
  });
  const goOn = useEffectEvent((bodyData: FormData) => {
    setStopped(undefined);
    upload.send({ data: { bodyData } });
  });
  useEffect(() => {
    if (isSignedIn && stopped) goOn(stopped);
  }, [isSignedIn, stopped]);
  useEffect(() => changeLoadingStatus(upload.busy), [changeLoadingStatus, upload.busy]);

  const pickFrom = ({ source }: SourceOption) =>
    takePhotos(source, MOST_IN_ONE_PICK)
      .then(pick => {
        const { data, hasUnSupportedFile, unsupported } = photoForm(pick, photos);
        if (hasUnSupportedFile) showProblem(withNames(strings(ERROR_IMG_EXTENSION_IDENTIFIER), unsupported));
        upload.send({ data: { bodyData: data } });
      })
      .catch(failure => showProblem(pickFailureText(failure, MAX_IMG_SIZE)));

  const title = strings('postProperty.form.addPhoto');
  return (
    <View style={styles.list}>
      <UploadImageDocWidget
        icon={ICONOGRAPHY.GALLERY}
        iconSize={30}
        desText={title}
        boxStyle={styles.box}
        uploadDoc={() =>
          photos.length >= MAX_IMG_LIMIT
            ? showProblem(strings(ERROR_MAX_IMG_IDENTIFIER))
            : sheet.current?.open()
        }
      />
      {photos.map((photo, index) => (
        <PhotoTile key={photo.name} photo={photo} label={`${strings('upload.photo')} ${index + 1}`} />
      ))}
      <SourceSheet ref={sheet} title={title} onSourceSelect={pickFrom} />
    </View>
  );
}

function PhotoTile({ photo, label }: { photo: ListingImage; label: string }) {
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
        <Picture source={fileAddress(photo)} style={{ height }} />
      </Touch>
      <RoundButton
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
  remove: { position: 'absolute', top: 8, end: 8, backgroundColor: tone.white },
});
