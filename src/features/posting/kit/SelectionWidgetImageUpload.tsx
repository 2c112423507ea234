import { textOfKey } from '#/components/fields/ErrorMessage';
import { ImageRenderWidget } from '#/components/fields/upload/ImageRenderWidget';
import { UploadImageDocWidget } from '#/components/fields/upload/UploadImageDocWidget';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { type SelectionProps, SelectionWidget } from '../widgets/fields/SelectionWidget';

type Props = Pick<SelectionProps, 'isSelected' | 'title' | 'desText'> & {
  showRadio?: boolean;
  uploadDoc: () => void;
  /** The uploaded documents, by their names on the server. */
  selectedDoc?: readonly { name: string }[];
  onRemove: (index: number) => void;
  error?: boolean;
};

/** An option card with an upload box and the documents' tiles; the caller picks and uploads them. */
export function SelectionWidgetImageUpload({
  isSelected,
  showRadio = true,
  title,
  desText,
  uploadDoc,
  selectedDoc,
  onRemove,
  error,
}: Props) {
  const navigation = useAppNavigation();
  return (
    <SelectionWidget isSelected={isSelected} title={showRadio ? title : undefined} keepsContent>
      <UploadImageDocWidget
        desText={desText}
        iconSize={20}
        uploadDoc={uploadDoc}
        errorText={error ? textOfKey('postProperty.vallidation.general') : ''}
      />
      <ImageRenderWidget
        data={selectedDoc ?? []}
        onRemove={onRemove}
        onImagePress={(image, index, isPdf) =>
          navigation.push(routes.POST_PROPERTY_IMAGE_PAGE_ROUTE, {
            image,
            isPdf,
            showDeleteBtn: true,
            onDelete: () => onRemove(index),
          })
        }
      />
    </SelectionWidget>
  );
}
