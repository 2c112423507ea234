import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Chips } from '#/components/choices/Chips';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { purchaseOption } from '#/domain/search/filterTables';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { FilterChip } from './FilterChip';

type PurposeProps = { purpose?: string; onChoose: (purpose: string) => void };

function CompoundPurposePicker({ purpose, onChoose }: PurposeProps) {
  const [choice, setChoice] = useState(purpose ?? '');
  return (
    <View style={styles.picker}>
      <Chips
        label={strings('muhaktatDetails.purpose')}
        options={purchaseOption.map(({ id, title }) => ({ id, text: strings(title) }))}
        chosen={choice}
        // A second tap lets go of it: the list then holds both again.
        onChoose={({ id }) => setChoice(id === choice ? '' : id)}
        chipStyle={styles.tile}
      />
      <Press
        look="filled"
        text={strings('filter.applyBtn')}
        disabled={!choice && !purpose}
        onPress={() => onChoose(choice)}
      />
    </View>
  );
}

/** Buy or rent for a project's units. While the list holds both, it is unlit and names neither. */
export function PurposeChip({ purpose, onChoose }: PurposeProps) {
  const sheet = useRef<SheetHandle>(null);
  const [isOpen, setIsOpen] = useState(false);
  const chosen = purpose === consts.PROPERTY_BUY ? 'filter.buy' : 'filter.Rent';
  return (
    <>
      <FilterChip
        text={strings(purpose ? chosen : 'muhaktatDetails.purpose')}
        glyph={isOpen ? ICONOGRAPHY.ARROW_TOP : ICONOGRAPHY.CHEVRONDOWN}
        glyphSize={10}
        isSet={Boolean(purpose)}
        onPress={() => {
          setIsOpen(true);
          sheet.current?.open();
        }}
      />
      <Sheet ref={sheet} title={strings('muhaktatDetails.purpose')} onHide={() => setIsOpen(false)}>
        <CompoundPurposePicker
          purpose={purpose}
          onChoose={choice => {
            sheet.current?.close();
            onChoose(choice);
          }}
        />
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  picker: { gap: 16, padding: 16, paddingTop: 4 },
  tile: { flex: 1, minHeight: 48, borderRadius: 12 },
});
