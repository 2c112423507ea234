import { use, useRef } from 'react';
import { View } from 'react-native';
import { showsCalculator } from '#/features/financing/mortgage';
import { MortgageCalculator } from '#/features/financing/widgets/calculator/MortgageCalculator';
import type { BlockProps } from '#/features/listings/openListing';
import { device } from '#/platform/device';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { PageAnchors, useDetailScroll } from '../scroll';

/** The mortgage calculator, which reports once that it was scrolled into view. */
export function MortgageView({ listing }: BlockProps) {
  const boxRef = use(PageAnchors)?.calculatorRef;
  const isSent = useRef(false);
  useDetailScroll(() => {
    if (!showsCalculator(listing) || isSent.current) return;
    boxRef?.current?.measureInWindow((_x, top, _width, height) => {
      // In screen heights, since the calculator's top came in at the bottom edge.
      const scrolled = 1 - top / device.size.height;
      if (isSent.current || !height || scrolled <= 0.6 || scrolled >= 1.3) return;
      isSent.current = true;
      trackEventName(events.MORTGAGE_VIEW_EVENT);
    });
  });
  return (
    <View ref={boxRef} collapsable={false}>
      <MortgageCalculator listing={listing} />
    </View>
  );
}
