import { useRef } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Menu } from '#/components/lists/Menu';
import { showBanner } from '#/components/notices/Banner';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { ListSheet } from '#/components/sheets/ListSheet';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { pickFiles } from '#/platform/phone';
import type { FileSource, PickedFile } from '#/platform/phoneTypes';
import { strings, type TextKey } from '#/services/texts';
import { ErrorMessage } from './ErrorMessage';

/** A file just picked, or one that the server knows by its name. */
export type HeldFile = Partial<PickedFile> & { name: string; state?: 'sending' | 'failed' };

type Limits = {
  /** The maximum number of files, and of megabytes in each. */
  count?: number;
  size?: number;
  sources?: readonly FileSource[];
};

export type UploadProps = {
  held: readonly HeldFile[];
  limits?: Limits;
  /** Called with the whole list after each change; newly picked files have a `part` to upload. */
  onChange: (held: HeldFile[]) => void;
  /** Opens a file's preview. */
  onOpen?: (file: HeldFile, index: number) => void;
  text?: string | null;
  error?: string | null;
  style?: StyleProp<ViewStyle>;
};

const SOURCES: Record<FileSource, { icon: string; text: TextKey }> = {
  photos: { icon: ICONOGRAPHY.GALLERY, text: 'upload.photos' },
  media: { icon: ICONOGRAPHY.GALLERY, text: 'upload.media' },
  camera: { icon: ICONOGRAPHY.IMAGE, text: 'upload.camera' },
  pdf: { icon: ICONOGRAPHY.PDF_FILE, text: 'upload.pdf' },
};
const MEGABYTE = 1024 * 1024;
const isPdf = ({ name, type }: HeldFile) => type === 'application/pdf' || /\.pdf$/i.test(name);

const tell = (title: string) => showBanner({ title, autoHide: true });

/** A form's attachments: a box to add files, and the files with a remove button each. */
export function Upload({ held, limits = {}, onChange, onOpen, text, error, style }: UploadProps) {
  const { count = 3, size = 20, sources = ['photos', 'camera', 'pdf'] } = limits;
  const sheet = useRef<SheetHandle>(null);
  const wanted = useRef<FileSource>(undefined);

  const pick = async (source: FileSource) => {
    const picked = await pickFiles(source, { limit: count - held.length });
    if (picked === 'refused') tell(strings('postProperty.common.cameraPermission'));
    if (!Array.isArray(picked)) return;
    const fitting = picked.filter(file => file.size <= size * MEGABYTE);
    if (fitting.length < picked.length) tell(strings('upload.tooLarge', { size }));
    if (fitting.length) onChange([...held, ...fitting]);
  };
  const add = () => {
    const [first, ...others] = sources;
    if (held.length >= count) tell(strings('upload.tooMany', { count }));
    else if (first && !others.length) pick(first);
    else sheet.current?.open();
  };

  return (
    <View style={[styles.all, style]}>
      <Touch fade={0.7} onPress={add} style={[styles.box, !!error && styles.wrong]}>
        <Glyph name={ICONOGRAPHY.ADD_FILE} size={22} color={tone.accent} />
        <Text style={styles.text}>{text ?? strings('upload.title')}</Text>
      </Touch>
      <ErrorMessage message={error} />
      {held.length ? (
        <View style={styles.files}>
          {held.map((file, index) => (
            <File
              // biome-ignore lint/suspicious/noArrayIndexKey: two files may share a name
              key={`${file.name} ${index}`}
              file={file}
              onOpen={onOpen && (() => onOpen(file, index))}
              onRemove={() => onChange(held.filter((_, place) => place !== index))}
            />
          ))}
        </View>
      ) : null}
      <ListSheet
        ref={sheet}
        title={strings('upload.title')}
        rows={[sources]}
        draw={all => (
          <Menu
            rows={all.map(source => ({
              id: source,
              icon: SOURCES[source].icon,
              title: strings(SOURCES[source].text),
              onPress: () => {
                wanted.current = source;
                sheet.current?.close();
              },
            }))}
          />
        )}
        // Phones can open the system picker only after the sheet has closed.
        onHide={() => {
          const source = wanted.current;
          wanted.current = undefined;
          if (source) pick(source);
        }}
      />
    </View>
  );
}

type FileProps = { file: HeldFile; onOpen?: () => void; onRemove: () => void };

const File = ({ file, onOpen, onRemove }: FileProps) => (
  <View style={styles.file}>
    <Touch
      onPress={onOpen}
      aria-label={file.name}
      style={[styles.tile, file.state === 'failed' && styles.wrong]}
    >
      {isPdf(file) || !file.uri ? (
        <Glyph name={isPdf(file) ? ICONOGRAPHY.PDF_FILE : ICONOGRAPHY.IMAGE} size={26} color={tone.quiet} />
      ) : (
        <Picture source={file.uri} fallback="" style={styles.photo} />
      )}
      {file.state === 'sending' ? (
        <View style={styles.sending}>
          <ActivityIndicator aria-label={strings('app.loading')} color={tone.accent} />
        </View>
      ) : null}
    </Touch>
    <Text numberOfLines={1} style={styles.name}>
      {file.name}
    </Text>
    <Touch aria-label={`${strings('action.delete')}, ${file.name}`} onPress={onRemove} style={styles.remove}>
      <Glyph name={ICONOGRAPHY.CLOSE} size={9} color={tone.white} />
    </Touch>
  </View>
);

const styles = StyleSheet.create({
  all: { gap: 4 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    minHeight: 64,
    padding: 12,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderRadius: 12,
    borderColor: tone.accentSoft,
    backgroundColor: tone.white,
  },
  wrong: { borderColor: tone.red },
  text: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), flexShrink: 1, color: tone.accent },
  files: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 12 },
  file: { width: 76, gap: 4 },
  tile: {
    width: 76,
    height: 76,
    borderWidth: 1,
    borderRadius: 12,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: tone.line,
    backgroundColor: tone.page,
  },
  photo: { width: '100%', height: '100%' },
  sending: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: faded(tone.white, 0.7),
  },
  name: { ...fontSize.fontSizeSmall(), textAlign: 'center', color: tone.quiet },
  remove: {
    position: 'absolute',
    top: -6,
    end: -6,
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.ink,
  },
});
