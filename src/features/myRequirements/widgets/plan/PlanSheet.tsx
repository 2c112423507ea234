import type { RefObject } from 'react';
import { PageBody } from '#/components/pages/Page';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import type { Id } from '#/domain/listing/listingRecord';
import { strings } from '#/services/texts';
import { looks } from '../looks';
import { MMMonetizationBanner } from './MMMonetizationBanner';

type PlanSheetProps = { ref: RefObject<SheetHandle | null>; source?: string; requirementId?: Id };

export const PlanSheet = ({ ref, source, requirementId }: PlanSheetProps) => (
  <Sheet ref={ref} title={strings('lite.postRequirement.premium_Access')}>
    <PageBody style={looks.sheet}>
      <MMMonetizationBanner
        isPopUpScreen
        reopen={() => ref.current?.open()}
        source={source}
        matchmakerReqId={requirementId}
      />
    </PageBody>
  </Sheet>
);
