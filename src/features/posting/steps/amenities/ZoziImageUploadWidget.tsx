import { type Ref, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { DOCUMENT_WIDGET_ID, ZOZI_WIDGET_ID } from '#/domain/posting/description';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import type { DocumentEntry } from '../../files/documents';
import { type DocumentsHandle, ImageDocUploadWidget } from '../../files/ImageDocUploadWidget';
import { SelectionWidget } from '../../widgets/fields/SelectionWidget';
import { ZoziNumberField } from '../../widgets/fields/ZoziNumberField';

/** `authType` is the chosen kind of proof, or empty; the number and the documents stay when it changes. */
export type Proof = { authType: string; authData: string; docData: DocumentEntry[] };

export type ProofProps = {
  proof: Proof;
  onChange: (changes: Partial<Proof>) => void;
  documents?: Ref<DocumentsHandle>;
  isHideText?: boolean;
};

/** The folding panel in which a broker gives the regulator's authorisation number or uploads documents. */
export function ZoziImageUploadWidget({ proof, onChange, documents, isHideText }: ProofProps) {
  const [open, setOpen] = useState(proof.authType !== '');
  useEffect(() => {
    trackEventName(open ? events.AUTH_DETAILS_OPENED : events.AUTH_DETAILS_CLOSED);
  }, [open]);
  const option = (authType: string) => ({
    isSelected: proof.authType === authType,
    onPress: () => onChange({ authType }),
  });

  return (
    <View style={styles.panel}>
      <Touch
        aria-expanded={open}
        onPress={() => {
          setOpen(!open);
          onChange({ authType: '' });
        }}
        style={styles.head}
      >
        <Text style={styles.title}>{strings('postProperty.amenities.AuthProof')}</Text>
        <Glyph name={open ? ICONOGRAPHY.CLOSE : ICONOGRAPHY.PLUS} size={open ? 12 : 18} color={tone.accent} />
      </Touch>
      {open ? (
        <View style={styles.options}>
          <SelectionWidget {...option(ZOZI_WIDGET_ID)} title={strings('postProperty.form.zoziAuthNo')}>
            <ZoziNumberField value={proof.authData} onChangeText={authData => onChange({ authData })} />
          </SelectionWidget>
          <SelectionWidget {...option(DOCUMENT_WIDGET_ID)} title={strings('postProperty.form.uploadDocs')}>
            <ImageDocUploadWidget
              ref={documents}
              desText={strings('postProperty.amenities.uploadDocDescription')}
              iconSize={20}
              clearImagesData={false}
              uploadedPropertyImages={proof.docData}
              onImageUpload={docData => onChange({ docData })}
              isHideText={isHideText}
            />
          </SelectionWidget>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { borderWidth: 1, borderRadius: 12, borderColor: tone.edge },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52, paddingHorizontal: 16 },
  title: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium(), flex: 1 },
  options: { gap: 10, paddingHorizontal: 12, paddingBottom: 12 },
});
