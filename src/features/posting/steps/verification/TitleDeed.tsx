import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page } from '#/components/pages/Page';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import type { Id } from '#/domain/listing/listingRecord';
import { deedFlagsOf, hasDeedFlags } from '#/domain/posting/deed';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { clearLocalDataAfterPP } from '../../state/listing';
import { PropertyVerficationCard } from './PropertyVerficationCard';
import { PropertyVerification } from './PropertyVerification';

type Props = {
  ref: Ref<SheetHandle>;
  postPropertyId: Id;
  /** Called once the sheet has closed, in whatever way, after a verification. */
  refreshMyPPListing: () => void;
  isSuccess?: (isVerified: boolean) => void;
  onHide?: () => void;
};

/** The sheet in which the title deed of a posted listing is verified. */
export function TitleDeed({ ref, postPropertyId, refreshMyPPListing, isSuccess, onHide }: Props) {
  const dispatch = useAppDispatch();
  const sheet = useRef<SheetHandle>(null);
  useImperativeHandle(ref, () => sheet.current as SheetHandle);
  const [isVerified, setIsVerified] = useState(false);
  const listing = useApp(state => state.postPropertyReducer.currentPPObject);

  const hide = () => {
    if (isVerified) {
      setIsVerified(false);
      dispatch(clearLocalDataAfterPP());
      refreshMyPPListing();
    }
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
      height={isVerified ? undefined : 580}
      onHide={hide}
    >
      {isVerified ? (
        <ScrollView>
          <OutcomePage
            tone="success"
            frame="sheet"
            title={strings('TitleDeed.VerificationSuccessful')}
            lines={[
              strings('TitleDeed.verifiedList'),
              hasDeedFlags(listing) ? (
                <PropertyVerficationCard key="status" {...deedFlagsOf(listing)} />
              ) : null,
            ]}
            buttons={[{ text: strings('calculator.gotIt'), onPress: gotIt }]}
          />
        </ScrollView>
      ) : (
        <Page>
          <PropertyVerification
            modal
            propertyId={postPropertyId}
            onVerified={() => {
              setIsVerified(true);
              isSuccess?.(true);
            }}
          />
        </Page>
      )}
    </Sheet>
  );
}
