import { type ComponentProps, useRef } from 'react';
import { Press } from '#/components/buttons/Press';
import { HOME, type Sample, say } from '#/components/samples';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { selectMatchMaker } from '#/features/banners/selectors';
import { getMatchmakerBannerData } from '#/features/banners/state/propertyBanners';
import { CallExpertItemView } from '#/features/results/kit/CallExpertItemView';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { ClosePlusPopup } from './ClosePlusPopup';
import { NotEligible } from './NotEligible';

function PlusSheet({ isBottomPop }: Pick<ComponentProps<typeof ClosePlusPopup>, 'isBottomPop'>) {
  const sheet = useRef<SheetHandle>(null);
  return (
    <>
      <Press look="soft" text={strings('action.open')} onPress={() => sheet.current?.open()} />
      <ClosePlusPopup
        ref={sheet}
        isBottomPop={isBottomPop}
        title={strings('postRequirement.pleaseSelect')}
        propertyType={HOME}
        status={say('مغلق', 'Closed')}
        date={'"2024-03-05T10:00:00Z"'}
      />
    </>
  );
}

function ExpertBanner() {
  useAsk(getMatchmakerBannerData());
  const hasWords = useApp(state => selectMatchMaker(state).bannerData != null);
  return hasWords ? <CallExpertItemView isSvg showNewBanner={false} /> : null;
}

export const samples: Sample[] = [
  { name: 'ClosePlusPopup, entries', element: <PlusSheet isBottomPop /> },
  { name: 'ClosePlusPopup, closed requirement', element: <PlusSheet /> },
  { name: 'NotEligible', element: <NotEligible onPress={() => {}} /> },
  { name: 'CallExpertItemView', element: <ExpertBanner />, isWide: true },
];
