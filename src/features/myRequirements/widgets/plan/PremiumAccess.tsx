import { useRef } from 'react';
import { View } from 'react-native';
import { PremiumCrown } from '#/components/assets/drawings';
import { Touch } from '#/components/buttons/Touch';
import { PageBody } from '#/components/pages/Page';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { DashedLine } from '#/components/words/DashedLine';
import { Facts } from '#/components/words/Facts';
import { Text } from '#/components/words/Text';
import type { RequirementRecord } from '#/domain/requirement/records';
import { trackEventName } from '#/services/analytics';
import { getDateTimeFormat } from '#/services/dates';
import { events } from '#/services/names/events';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';
import type { HeldPurchase } from '../../useRequirement';
import { Failure } from '../Failure';
import { looks } from '../looks';
import { PlanSkeleton } from '../placeholders';
import { Forward } from '../requirement/lines';
import { ReqTags } from '../requirement/ReqTags';
import { PremiumBenefits } from './PremiumBenefits';
import { premiumPrice, wholeAmount } from './premiumPrice';

type PremiumAccessProps = {
  requirement: RequirementRecord;
  purchase: HeldPurchase;
  brokerCount: number;
  source: string;
};

/** The row of a requirement with the premium plan, and the sheet with its receipt. */
export function PremiumAccess({ requirement, purchase, brokerCount, source }: PremiumAccessProps) {
  const sheet = useRef<SheetHandle>(null);
  const paid = purchase.data;
  const openPremiumAccessPopUp = () => {
    trackEventName(events.MM_PREMIUM_ACCESS_OPEN, {
      Variant: paid?.variant,
      source,
      payment_Amount: wholeAmount(paid?.totalAmount),
      broker_count: brokerCount,
      request_id: requirement.requirementId ?? '',
    });
    sheet.current?.open();
  };
  return (
    <>
      <Touch
        testID={testIds.OPEN_PREMIUMACESS_POPUP}
        isLarge
        fade={0.7}
        onPress={openPremiumAccessPopUp}
        style={[looks.row, looks.card]}
      >
        <PremiumCrown width={36} height={36} />
        <View style={[looks.lines, looks.fill]}>
          <Text style={looks.title}>{strings('lite.postRequirement.premiumTxt')}</Text>
          <ReqTags isReqDetailPage premiumPkgPurchased statusSlug={requirement.statusSlug} />
        </View>
        <Forward />
      </Touch>
      <Sheet ref={sheet} title={strings('lite.postRequirement.premium_Access')}>
        <PageBody style={looks.sheet}>
          <PremiumBenefits />
          <DashedLine />
          {paid ? (
            <Facts
              rows={[
                {
                  label: strings('lite.postRequirement.purchasedOn'),
                  value: getDateTimeFormat(paid.transactionDate),
                },
                { label: strings('lite.postRequirement.transactionId'), value: paid.transactionId },
                { label: strings('lite.postRequirement.totalAmount'), value: premiumPrice(paid.totalAmount) },
              ]}
            />
          ) : purchase.hasFailed ? (
            <Failure onRetry={purchase.reload} />
          ) : (
            <PlanSkeleton />
          )}
        </PageBody>
      </Sheet>
    </>
  );
}
