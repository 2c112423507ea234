/*
 * Explains in a sheet that the listing has to be edited elsewhere, with a link inside the sentence
 * that opens the website and closes the sheet.
 */
import type { RefObject } from 'react';
import { PageBody } from '#/components/pages/Page';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { openAddress } from '#/platform/phone';
import { getEditPropWebUrl } from '#/services/address';
import { strings } from '#/services/texts';

/** Leads to the website for a listing that the app's form can't edit. */
export function EditOnWebSheet({ ref }: { ref: RefObject<SheetHandle | null> }) {
  const openWebsite = () => {
    // The address takes no listing id, so the link is the same for whichever listing opened the
    // sheet.
    openAddress(getEditPropWebUrl());
    ref.current?.close();
  };
  // Three texts joined by spaces form one sentence with the link in the middle, so a translation
  // has to read well in that order.
  return (
    <Sheet ref={ref} title={strings('postProperty.form.edit')}>
      <PageBody isLast>
        <Text style={fontSize.fontSizeMedium()}>
          {strings('postProperty.item.propCantEdit')}{' '}
          <TextLink onPress={openWebsite}>{strings('postProperty.item.clickHere')}</TextLink>{' '}
          {strings('postProperty.item.toEdit')}
        </Text>
      </PageBody>
    </Sheet>
  );
}
