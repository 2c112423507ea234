import { useShownListing } from '#/features/listings/openListing';
import { DetailHeader } from '#/features/listings/widgets/header/DetailHeader';
import { SurroundingArea } from '#/features/maps/screens/SurroundingArea';
import type { routes } from '#/services/names/routes';
import type { ScreenProps } from '#/services/screens';

/** The surroundings map. Unless a location block opened it, it has the detail page's header with save and share. */
export function SurroundingsPage({ route }: ScreenProps<typeof routes.SURROUND_AREA_MAP>) {
  const listing = useShownListing();
  const hasOwnHeader = listing && !route?.params?.isPDPRevamped;
  return (
    <SurroundingArea route={route} header={hasOwnHeader ? <DetailHeader listing={listing} /> : undefined} />
  );
}
