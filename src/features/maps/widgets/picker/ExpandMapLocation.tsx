import { Press } from '#/components/buttons/Press';
import { Page, PageFoot } from '#/components/pages/Page';
import { OverPage } from '#/components/sheets/OverPage';
import { toPoint } from '#/domain/places/geo';
import type { Point } from '#/platform/mapTypes';
import type { Degrees, LatLng, Place } from '#/services/placeService/client';
import { strings } from '#/services/texts';
import { DEFAULT_POINT } from '../../location';
import { usePickedPoint } from '../../usePickedPoint';
import { MapHeader } from '../location/frames';
import { SearchLocationInput } from '../search/SearchLocationInput';
import { MapBoxMapComponent } from './MapBoxMapComponent';

type Props = {
  visible: boolean;
  /** The saved point and its name. */
  location?: { lat?: Degrees; lng?: Degrees };
  addressText?: string;
  /** Where the map begins while no point is chosen, and the search looks first. */
  area?: Point;
  /** How near the map begins. */
  zoom?: number;
  /** Closes the picker. */
  onPress: () => void;
  /** Not called while no point is chosen. */
  confirmLocation?: (point: LatLng, name: string) => void;
  /** Called with each place that the user picks from the search. */
  onSearched?: (place: Place) => void;
};

/** The full-screen picker: the user moves the map or searches, then confirms the point. */
export function ExpandMapLocation({ visible, ...props }: Props) {
  if (!visible) return null;
  return (
    <OverPage animationType="slide" aria-label={strings('surrounding.pickTitle')} onClose={props.onPress}>
      <Picker key={`${toPoint(props.location)} ${props.addressText}`} {...props} />
    </OverPage>
  );
}

function Picker({
  location,
  addressText,
  area,
  zoom,
  onPress,
  confirmLocation,
  onSearched,
}: Omit<Props, 'visible'>) {
  const saved = toPoint(location);
  const { point, name, hold, follow } = usePickedPoint(saved && { point: saved, name: addressText });
  const confirm = () => {
    if (point) confirmLocation?.({ lat: point[1], lng: point[0] }, name);
    onPress();
  };
  return (
    <Page>
      <MapHeader title={strings('surrounding.pickTitle')} onClose={onPress} />
      <MapBoxMapComponent
        cityName={name}
        centerCordinates={point ?? area ?? DEFAULT_POINT}
        zoom={zoom}
        handlelocationCords={follow}
      >
        <SearchLocationInput
          cityName={name}
          near={area}
          onPlace={place => {
            hold(place);
            onSearched?.(place);
          }}
        />
      </MapBoxMapComponent>
      <PageFoot>
        <Press look="filled" text={strings('postProperty.form.confirmLocation')} onPress={confirm} />
      </PageFoot>
    </Page>
  );
}
