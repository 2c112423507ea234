import { type ReactNode, useRef } from 'react';
import { View } from 'react-native';
import type { BlockProps } from '#/features/listings/openListing';
import { device } from '#/platform/device';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useDetailScroll } from '../scroll';

/** Wraps the mortgage calculator, and reports once that it was scrolled into view. */
export function MortgageView({ listing: { record, view }, children }: BlockProps & { children: ReactNode }) {
  const box = useRef<View>(null);
  const isSent = useRef(false);
  const counts =
    same(record.propertyRegionId, consts.KSA_REGION) && view.info.propertyFor === consts.PROPERTY_BUY;
  useDetailScroll(() => {
    if (!counts || isSent.current) return;
    box.current?.measureInWindow((_x, top, _width, height) => {
      // In screen heights, since the calculator's top came in at the bottom edge.
      const scrolled = 1 - top / device.size.height;
      if (isSent.current || !height || scrolled <= 0.6 || scrolled >= 1.3) return;
      isSent.current = true;
      trackEventName(events.MORTGAGE_VIEW_EVENT);
    });
  });
  return (
    <View ref={box} collapsable={false}>
      {children}
    </View>
  );
}
