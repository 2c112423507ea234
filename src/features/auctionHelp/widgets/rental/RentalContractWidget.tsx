/*
 * Shows the first rental contracts within an auction's page, with at most one of them open. The
 * first focus sends the request, and the answer is kept in local state, from which the rows are
 * drawn. When opening a row closes a taller page part above it, the page is scrolled by the height
 * that vanished.
 */
import { use, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { DetailSection } from '#/components/pages/DetailSection';
import type { AuctionNumber } from '#/domain/auction/records';
import { PageAnchors } from '#/features/detail/scroll';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import { useOnFocus } from '#/state/useOnFocus';
import { fetchAuctionRentalDetail, type RentalAnswer } from '../../state/rentalContracts';
import { RentalContractCard } from './RentalContractCard';

/**
 * Serves as page size, as cut and as limit for the button: a count of 10 shows no button, 11 does.
 */
const SHOWN = 10;

/** The first rental contracts of an auctioned home, and the way to all of them. Nothing where there are none. */
export function RentalContractWidget({ auctionId }: { auctionId: AuctionNumber }) {
  const navigation = useAppNavigation();
  const [held, setHeld] = useState<RentalAnswer['data']>();
  const [open, setOpen] = useState(-1);
  const { send } = useAnswer(fetchAuctionRentalDetail.type, {
    ok: body => setHeld(body.data),
  });
  useOnFocus(() => {
    // Once an answer is held, coming back to the page doesn't ask again. While none is, each focus
    // tries anew. Pages count from 0.
    if (!held) send({ data: { paramsData: { auctionId, page: 0, pageSize: SHOWN } } });
  });

  // The one that closes above the pressed heading would pull it away from under the finger.
  const height = useRef(0);
  const closedAbove = useRef(0);
  const toggle = (index: number) => {
    // With row 1 open at a height of 300, pressing row 3 stores 300 and the page scrolls by -300.
    // Pressing row 0, or row 1 itself, stores 0. The height has to be copied now, since the newly
    // opened row overwrites it once it is laid out.
    closedAbove.current = open >= 0 && open < index ? height.current : 0;
    setOpen(index === open ? -1 : index);
  };
  const anchors = use(PageAnchors);
  // On the first run the stored height is 0, so nothing scrolls. Outside a page that provides
  // anchors the call is skipped.
  const stay = useEffectEvent(() => {
    if (closedAbove.current) anchors?.scrollBy(-closedAbove.current);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever another one opens
  useLayoutEffect(() => stay(), [open]);

  const { rentalData = [], count = 0 } = held ?? {};
  // Must stay below all the hooks, as it also returns while the answer is still awaited.
  if (!rentalData.length) return null;
  return (
    <DetailSection title={strings('rentalContract.rentalContracts')}>
      <View style={styles.list}>
        {rentalData.slice(0, SHOWN).map((contract, index) => (
          <RentalContractCard
            key={`${contract.titleDeed} ${contract.unitNumber} ${contract.startDate}`}
            data={contract}
            index={index}
            isExpanded={index === open}
            onPress={() => toggle(index)}
            onHeight={taken => {
              height.current = taken;
            }}
          />
        ))}
        {count > SHOWN ? (
          <Press
            look="soft"
            text={strings('zaruva.viewMore')}
            onPress={() => navigation.navigate(routes.RENTAL_CONTRACT_PAGE, { auctionId })}
          />
        ) : null}
      </View>
    </DetailSection>
  );
}

const styles = StyleSheet.create({ list: { gap: 12 } });
