/*
 * Offers a list of file sources in a bottom sheet and hands the picked one to the caller. The
 * parent opens the sheet through the forwarded ref; pressing a row stores its option and asks the
 * sheet to close, and the sheet's `onHide` then runs `report`, which passes the option on. A sheet
 * hidden without a pick reports nothing.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Menu } from '#/components/lists/Menu';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import type { FileSource } from '#/platform/phoneTypes';
import { strings } from '#/services/texts';

export const fileSourceListData = [
  { id: 1, source: 'photos', name: 'upload.photos', icon: ICONOGRAPHY.GALLERY },
  { id: 2, source: 'camera', name: 'upload.camera', icon: ICONOGRAPHY.CAMERA },
  { id: 3, source: 'pdf', name: 'upload.pdf', icon: ICONOGRAPHY.PDF_FILE },
] as const satisfies readonly { id: number; source: FileSource; name: string; icon: string }[];
export type SourceOption = (typeof fileSourceListData)[number];

/**
 * The default list, photos and camera; a caller that also accepts documents has to pass
 * `listOptions` itself.
 */
const imageSourceListData = fileSourceListData.filter(({ source }) => source !== 'pdf');

type SourceSheetProps = {
  ref?: Ref<SheetHandle>;
  title: string;
  listOptions?: readonly SourceOption[];
  onSourceSelect: (option: SourceOption) => void;
};

/** Asks where a file comes from. The choice is reported once the sheet has closed: only then can a picker open. */
export function SourceSheet({
  ref,
  title,
  listOptions = imageSourceListData,
  onSourceSelect,
}: SourceSheetProps) {
  const sheet = useRef<SheetHandle>(null);
  // A ref, so the pick survives from the press to `onHide` without another render.
  const chosen = useRef<SourceOption>(undefined);
  useImperativeHandle(ref, () => sheet.current as SheetHandle);

  const report = () => {
    const option = chosen.current;
    // Cleared before reporting, so that reopening the sheet and dismissing it does not report the
    // earlier pick again.
    chosen.current = undefined;
    if (option) onSourceSelect(option);
  };

  return (
    <Sheet ref={sheet} title={title} onHide={report}>
      <Menu
        style={styles.menu}
        rows={listOptions.map(option => ({
          id: option.id,
          icon: option.icon,
          title: strings(option.name),
          onPress: () => {
            chosen.current = option;
            sheet.current?.close();
          },
        }))}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({ menu: { marginHorizontal: 16, marginBottom: 16 } });
