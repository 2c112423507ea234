import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { Touch } from '#/components/buttons/Touch';
import { SideScroll } from '#/components/lists/SideScroll';
import { TapShield } from '#/components/pages/TapShield';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { fileAddress } from '#/domain/files/address';
import { isFilePdf } from '#/domain/files/limits';
import { strings } from '#/services/texts';

/**
 * A file by its stored name. One that is not on the server yet has a `state`, shows from its local `uri`, and tells which
 * `share` of it has been sent.
 */
export type TileFile = {
  name: string;
  /** What a screen reader calls it, if not by its name. */
  label?: string;
  uri?: string;
  state?: 'waiting' | 'sending' | 'failed';
  share?: number;
};

type Props = {
  data?: readonly TileFile[];
  /** Wraps into rows instead of scrolling sideways. */
  isStaggeredView?: boolean;
  imageBaseUrl?: string;
  isHideText?: boolean;
  onRemove?: (index: number) => void;
  /** Sends what has failed again. */
  onRetry?: () => void;
  onImagePress?: (name: string, index: number, isPdf: boolean, baseUrl: string) => void;
};

/** A form's files as small tiles, each with its name and a remove button. */
export function ImageRenderWidget({
  data,
  isStaggeredView,
  imageBaseUrl = '/temp/properties/',
  isHideText,
  onRemove,
  onRetry,
  onImagePress,
}: Props) {
  if (!data?.length) return null;
  const tiles = data.map(({ name, label = name, uri, state, share = 0 }, index) => {
    const press = {
      stored: () => onImagePress?.(name, index, isFilePdf(name), imageBaseUrl),
      failed: onRetry,
      waiting: undefined,
      sending: undefined,
    }[state ?? 'stored'];
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: two files may share a name
      <View key={`${name} ${index}`} style={styles.file}>
        <Touch
          aria-label={state === 'failed' ? `${strings('app.retry')}, ${label}` : label}
          onPress={press}
          style={[styles.tile, state === 'failed' && styles.failed]}
        >
          {isFilePdf(name) ? (
            <Glyph name={ICONOGRAPHY.PDF_FILE} size={26} color={tone.quiet} />
          ) : (
            <Picture source={uri ?? fileAddress({ name }, imageBaseUrl)} style={styles.photo} />
          )}
        </Touch>
        {isHideText ? null : (
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        )}
        {state === 'failed' ? (
          <Text style={[styles.name, styles.wrong]}>{strings('upload.notSent')}</Text>
        ) : null}
        {state === 'sending' || state === 'waiting' ? (
          <View
            accessible
            role="progressbar"
            aria-label={label}
            aria-valuenow={Math.round(100 * share)}
            aria-valuemin={0}
            aria-valuemax={100}
            style={styles.sending}
          >
            {state === 'sending' ? (
              <>
                <Text style={styles.share}>{`${Math.round(100 * share)}%`}</Text>
                <View style={styles.way}>
                  <View style={[styles.sent, { width: `${100 * share}%` }]} />
                </View>
              </>
            ) : null}
          </View>
        ) : null}
        <RoundButton
          look="disc"
          source={ICONOGRAPHY.CLOSE}
          label={`${strings('action.delete')}, ${label}`}
          size={24}
          iconSize={10}
          color={tone.white}
          onPress={() => onRemove?.(index)}
          style={styles.remove}
        />
      </View>
    );
  });
  const row = (
    <View style={[styles.row, isStaggeredView && styles.wrapping]}>
      {tiles}
      {/* When a tile goes, the next one comes up under the finger. */}
      <TapShield key={tiles.length} />
    </View>
  );
  return isStaggeredView ? row : <SideScroll>{row}</SideScroll>;
}

const TILE = 70;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 14, paddingTop: 16, paddingEnd: 8 },
  wrapping: { flexWrap: 'wrap' },
  file: { width: TILE, gap: 4 },
  tile: {
    height: TILE,
    borderWidth: 1,
    borderRadius: 12,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: tone.line,
    backgroundColor: tone.page,
  },
  failed: { borderColor: tone.red },
  photo: { width: '100%', height: '100%' },
  sending: {
    position: 'absolute',
    width: TILE,
    height: TILE,
    borderRadius: 12,
    justifyContent: 'flex-end',
    gap: 6,
    padding: 8,
    backgroundColor: faded(tone.white, 0.7),
  },
  share: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeRegular(), textAlign: 'center' },
  way: { height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: tone.accentSoft },
  sent: { height: 4, borderRadius: 2, backgroundColor: tone.accent },
  name: { ...fontSize.fontSizeSmall(), textAlign: 'center', color: tone.quiet },
  wrong: { color: tone.red },
  remove: { position: 'absolute', top: -8, end: -8, backgroundColor: tone.ink },
});
