import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { ImageRenderWidget } from '#/components/fields/upload/ImageRenderWidget';
import { fileSourceListData, SourceSheet } from '#/components/fields/upload/SourceSheet';
import { type UploadBoxProps, UploadImageDocWidget } from '#/components/fields/upload/UploadImageDocWidget';
import { showProblem } from '#/components/notices/outcomes';
import type { SheetHandle } from '#/components/sheets/Sheet';
import {
  ERROR_IMG_EXTENSION_IDENTIFIER,
  ERROR_STR_IDENTIFIER,
  MAX_DOC_SELECTION,
  MAX_IMG_SIZE,
  MAX_PDF_SIZE,
} from '#/domain/files/limits';
import type { FileSource, PickedFile } from '#/platform/phoneTypes';
import { PP_FILE_UPLOAD_URL } from '#/services/endpoints/files';
import { PickFailure, takeFiles } from '#/services/files';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { checkPDFValidation, countText, type DocumentEntry, documentsOf } from './documents';
import { type PhotoPick, pickFailureText, takePhotos, withNames } from './photos';
import { useDocuments } from './useDocuments';

export type DocumentsHandle = {
  /**
   * For the form's submit: waits for a running upload, or sends failed files again. Gives the uploaded list, or
   * nothing when that failed; the widget has then shown the message.
   */
  finish: () => Promise<DocumentEntry[] | undefined>;
};

type Props = Pick<UploadBoxProps, 'label' | 'desText' | 'iconSize'> & {
  ref?: Ref<DocumentsHandle>;
  /** Called with the whole list after every change. */
  onImageUpload?: (list: DocumentEntry[]) => void;
  maxImageSelectionCount?: number;
  /** In megabytes. */
  maxImageSize?: number;
  maxPdfSize?: number;
  imageUploadUrl?: string;
  /** Set it to false to start from `uploadedPropertyImages`, the owner's copy of the list. */
  clearImagesData?: boolean;
  uploadedPropertyImages?: readonly DocumentEntry[];
  setLoader?: (isOn: boolean) => void;
  imageBaseUrl?: string;
  isHideText?: boolean;
  style?: StyleProp<ViewStyle>;
};

const COUNT_KEY = 'lite.vallidation.errorMaxCount';
const SIZE_KEY = 'lite.vallidation.errorMaxSizeCount';

/** A form's documents: photos and PDF files, each uploaded as soon as it is added. */
export function ImageDocUploadWidget({
  ref,
  onImageUpload,
  maxImageSelectionCount: limit = MAX_DOC_SELECTION,
  maxImageSize = MAX_IMG_SIZE,
  maxPdfSize = MAX_PDF_SIZE,
  imageUploadUrl = PP_FILE_UPLOAD_URL,
  clearImagesData = true,
  uploadedPropertyImages,
  setLoader,
  imageBaseUrl,
  isHideText,
  style,
  ...box
}: Props) {
  const navigation = useAppNavigation();
  const sheet = useRef<SheetHandle>(null);
  const [errorText, setErrorText] = useState('');
  const { list, isUploading, progressOf, add, retry, remove, finish } = useDocuments({
    uploadUrl: imageUploadUrl,
    kept: uploadedPropertyImages,
    startsKept: !clearImagesData,
    onChange(next) {
      setErrorText('');
      onImageUpload?.(next);
    },
    setLoader,
  });
  useImperativeHandle(ref, () => ({ finish }));

  function addDocuments(pick: PickedFile[]) {
    const { isRightPDf, error, data } = checkPDFValidation(
      pick,
      list,
      limit,
      maxPdfSize,
      COUNT_KEY,
      SIZE_KEY,
    );
    setErrorText(error);
    if (isRightPDf && !error) add(data, limit);
  }

  function addPhotos(photos: PhotoPick, megabytes: number) {
    const { data, error, hasUnSupportedFile, unsupported } = documentsOf(
      photos,
      list,
      limit,
      megabytes,
      COUNT_KEY,
    );
    if (hasUnSupportedFile)
      return showProblem(withNames(strings(ERROR_IMG_EXTENSION_IDENTIFIER), unsupported));
    add(data, limit);
    setErrorText(error ?? '');
  }

  function refusePhotos(failure: unknown, megabytes: number) {
    const isTooLarge = failure instanceof PickFailure && failure.message === ERROR_STR_IDENTIFIER;
    (isTooLarge ? setErrorText : showProblem)(pickFailureText(failure, megabytes));
  }

  function pickFrom(source: FileSource) {
    // Leaving the document picker needs no message.
    if (source === 'pdf') return takeFiles(source, { limit }).then(addDocuments, () => {});
    // A camera's photos are larger than most forms let those of the gallery be.
    const megabytes = source === 'camera' ? MAX_IMG_SIZE : maxImageSize;
    takePhotos(source, limit)
      .then(photos => addPhotos(photos, megabytes))
      .catch(failure => refusePhotos(failure, megabytes));
  }

  return (
    <View style={style}>
      <UploadImageDocWidget
        {...box}
        errorText={errorText}
        disabled={isUploading}
        uploadDoc={() =>
          list.length >= limit ? setErrorText(countText(COUNT_KEY, limit)) : sheet.current?.open()
        }
      />
      <ImageRenderWidget
        isStaggeredView
        data={list.map(entry => {
          const { name, uri, isUploaded } = entry;
          if (isUploaded) return { name };
          const { state = 'failed', share = 0 } = progressOf(entry) ?? {};
          return { name, uri, state, share };
        })}
        imageBaseUrl={imageBaseUrl}
        isHideText={isHideText}
        onRemove={index => remove(list[index])}
        onRetry={retry}
        onImagePress={(image, index, isPdf, baseUrl) =>
          navigation.push(routes.POST_PROPERTY_IMAGE_PAGE_ROUTE, {
            image,
            isPdf,
            baseUrl,
            showDeleteBtn: true,
            onDelete: () => remove(list[index]),
          })
        }
      />
      <SourceSheet
        ref={sheet}
        title={strings('postProperty.form.uploadDoc')}
        listOptions={fileSourceListData}
        onSourceSelect={({ source }) => pickFrom(source)}
      />
    </View>
  );
}
