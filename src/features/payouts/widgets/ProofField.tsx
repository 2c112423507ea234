/*
 * Shows the state that `useProof` holds: a proof with a reference is uploaded, one without is on
 * its way, and no proof brings the box that asks for it. The box opens the sheet, whose choice
 * goes to `pick`; the new state then comes back through `upload`. Both proof rows share the same
 * delete button, which leads back to the box.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { fileSourceListData, SourceSheet } from '#/components/fields/upload/SourceSheet';
import { UploadImageDocWidget } from '#/components/fields/upload/UploadImageDocWidget';
import { Glyph } from '#/components/pictures/Glyph';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { formatBytes } from '#/domain/files/limits';
import type { Proof } from '#/features/wallet/state/payoutAccount';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { type ProofUpload, proofAddress } from '../useProof';

/** The IBAN's proof: a box that asks for it, its upload, or the uploaded file. */
export function ProofField({ upload: { proof, problem, pick, remove } }: { upload: ProofUpload }) {
  // The sheet stays mounted in all three states and is opened through this ref, so it needs no
  // state of its own here.
  const sheet = useRef<SheetHandle>(null);
  const title = strings('EWallet.uploadProofOfIban');
  return (
    <View>
      {proof?.reference ? (
        <Uploaded proof={proof} onRemove={remove} />
      ) : proof ? (
        <Uploading proof={proof} onRemove={remove} />
      ) : (
        <UploadImageDocWidget desText={title} errorText={problem} uploadDoc={() => sheet.current?.open()} />
      )}
      <SourceSheet
        ref={sheet}
        title={title}
        listOptions={fileSourceListData}
        onSourceSelect={({ source }) => pick(source)}
      />
    </View>
  );
}

type HeldProps = { proof: Proof; onRemove: () => void };

/**
 * `share` is missing until the first progress report, and the bar then stands at 0%.
 */
function Uploading({ proof: { name, share = 0 }, onRemove }: HeldProps) {
  // A share of 0.456 gives 46. The bar, the text and the screen reader use this one rounded
  // number, so they agree.
  const percent = Math.round(100 * share);
  return (
    <View style={styles.box}>
      <View
        accessible
        role="progressbar"
        aria-label={strings('EWallet.Uploading')}
        aria-valuenow={percent}
        aria-valuemin={0}
        aria-valuemax={100}
        style={styles.progress}
      >
        <Text style={styles.quiet}>{strings('EWallet.Uploading')}</Text>
        <View style={styles.track}>
          <View style={[styles.bar, { width: `${percent}%` }]} />
        </View>
        <Text style={styles.quiet}>{`${percent}%`}</Text>
      </View>
      <Remove name={name} onPress={onRemove} />
    </View>
  );
}

/**
 * The label includes the file's name, so a screen reader says what would be deleted and not just
 * that something would.
 */
const Remove = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <Touch aria-label={`${strings('action.delete')}, ${name}`} onPress={onPress}>
    <Glyph name={ICONOGRAPHY.DELETE} size={18} color={tone.red} />
  </Touch>
);

/**
 * Only kilobytes and megabytes have a text here, so smaller files are raised to 1024 bytes first:
 * 300 counts as 1024, while 5000 stays as it is.
 */
function sizeText(bytes: number) {
  const { size, limit } = formatBytes(Math.max(bytes, 1024), 1);
  return strings(limit > 1 ? 'EWallet.megabytes' : 'EWallet.kilobytes', { size });
}

/**
 * A proof from `storedProof` has no size, so its row shows only the name, which is its reference.
 */
function Uploaded({ proof, onRemove }: HeldProps) {
  const navigation = useAppNavigation();
  // The address alone does not tell the viewer the file type, so `isPdf` goes with it.
  const open = () =>
    navigation.navigate(routes.WALLET_PROOF_IMAGE_ROUTE, { image: proofAddress(proof), isPdf: proof.isPdf });
  return (
    <View style={styles.box}>
      <Glyph name={ICONOGRAPHY.CHECK_CIRCLE} size={20} color={tone.green} />
      <Touch onPress={open} style={styles.file}>
        <Text numberOfLines={1} style={styles.name}>
          {proof.name}
        </Text>
        {proof.size ? <Text style={styles.quiet}>{sizeText(proof.size)}</Text> : null}
      </Touch>
      <Remove name={proof.name} onPress={onRemove} />
    </View>
  );
}

/**
 * Both rows use `box`, so the frame stays the same when an upload turns into a file. The track's
 * `overflow` clips the bar to the rounded ends.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: tone.line,
  },
  quiet: { ...fontSize.fontSizeSmall(), color: tone.quiet },
  progress: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  track: { flex: 1, height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: tone.mist },
  bar: { height: 6, borderRadius: 3, backgroundColor: tone.accent },
  file: { flex: 1 },
  name: { ...fonts.fontFamilyMedium(), color: tone.accent },
});
