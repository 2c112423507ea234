import { type ComponentType, type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { LegalSheet, type LegalSheetHandle } from '#/components/sheets/LegalSheet';
import { Sheet, type SheetHandle, type SheetProps } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import type { LegalPage } from '#/services/legalPages';
import type { EventParams } from '#/services/names/params';
import type { LeadSource } from '../events';

/** `eventData` replaces the properties of the detail page that was shown last. */
type Source = LeadSource & { eventData?: EventParams };
export type LeadSheetProps = Source & Pick<SheetProps, 'onHide'> & { ref?: Ref<SheetHandle> };
export type LeadFormProps = Source & { close: () => void; showLegalPage: (page: LegalPage) => void };

type Frame = Pick<SheetProps, 'title' | 'height' | 'testID'> & { form: ComponentType<LeadFormProps> };

/**
 * A sheet with a lead form. The form is mounted only while the sheet is open on one listing, so a late response
 * reaches nobody.
 */
export function LeadSheet({
  ref,
  form: Form,
  title,
  height,
  testID,
  onHide,
  ...source
}: LeadSheetProps & Frame) {
  const sheet = useRef<SheetHandle>(null);
  const legal = useRef<LegalSheetHandle>(null);
  const close = () => sheet.current?.close();
  useImperativeHandle(ref, () => ({ open: () => sheet.current?.open(), close }));
  return (
    <Sheet ref={sheet} title={title} height={height} testID={testID} onHide={onHide}>
      <Form
        key={source.view.id}
        {...source}
        close={close}
        showLegalPage={page => legal.current?.open(page)}
      />
      <LegalSheet ref={legal} />
    </Sheet>
  );
}

export const formStyles = StyleSheet.create({
  body: { gap: 12, paddingTop: 0 },
  hint: { ...fontSize.fontSizeRegular(), marginBottom: 8, color: tone.quiet },
});
