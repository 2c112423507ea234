import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page } from '#/components/pages/Page';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import type { Id } from '#/domain/listing/listingRecord';
import { deedFlagsOf, hasDeedFlags } from '#/domain/posting/deed';
import type { DeedFlags } from '#/domain/posting/sections';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { postProperty } from '../../state/listing';
import { PropertyVerficationCard } from './PropertyVerficationCard';
import { PropertyVerification } from './PropertyVerification';

type Props = {
  ref: Ref<SheetHandle>;
  postPropertyId: Id;
  /** Called once the sheet has closed, in whatever way, and the deed is verified. */
  refreshMyPPListing: () => void;
  isSuccess?: (isVerified: boolean) => void;
  onHide?: () => void;
};

/** The sheet in which the title deed of a posted listing is verified. */
export function TitleDeed({ ref, postPropertyId, refreshMyPPListing, isSuccess, onHide }: Props) {
  const sheet = useRef<SheetHandle>(null);
  useImperativeHandle(ref, () => sheet.current as SheetHandle);
  /** What the registry says of the deed, once that is verified. */
  const [result, setResult] = useState<DeedFlags>();

  // The registry may take long: whoever closes the sheet meanwhile learns the result from the list.
  const isChecking = useApp(state => state.postPropertyReducer.postingProperty);
  const late = useAnswer(postProperty.type, { ok: () => refreshMyPPListing() });
  const hide = () => {
    if (result) {
      setResult(undefined);
      refreshMyPPListing();
    } else if (isChecking) late.expect();
    onHide?.();
  };
  const gotIt = () => {
    sheet.current?.close();
    trackEventName(events.PP_VERIFICATION_GOT_IT_EVENT, { Section: events.SECTION });
  };

  return (
    <Sheet
      ref={sheet}
      title={strings('TitleDeed.propertyVerify')}
      height={result ? undefined : 580}
      onHide={hide}
    >
      {result ? (
        <ScrollView>
          <OutcomePage
            tone="success"
            frame="sheet"
            title={strings('TitleDeed.VerificationSuccessful')}
            lines={[
              strings('TitleDeed.verifiedList'),
              hasDeedFlags(result) ? <PropertyVerficationCard key="status" {...deedFlagsOf(result)} /> : null,
            ]}
            buttons={[{ text: strings('calculator.gotIt'), onPress: gotIt }]}
          />
        </ScrollView>
      ) : (
        <Page>
          <PropertyVerification
            modal
            propertyId={postPropertyId}
            onVerified={result => {
              setResult(result);
              isSuccess?.(true);
            }}
          />
        </Page>
      )}
    </Sheet>
  );
}
