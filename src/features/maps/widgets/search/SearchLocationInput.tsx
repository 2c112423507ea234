import { useEffect, useEffectEvent, useRef } from 'react';
import type { Point } from '#/platform/mapTypes';
import type { Place } from '#/services/placeService/client';
import { findPlaces, getAddressFromLatLong } from '#/services/placeService/mapService';
import { usePlaceSearch } from '../../usePlaceSearch';
import { PlaceSearchCard } from './PlaceSearchCard';

type Props = {
  placeholder?: string;
  /** The text follows it. */
  cityName?: string;
  /** Whenever it is replaced, the text becomes its address. Leave it out where the host looks that up itself. */
  currentPinCoordinate?: Point;
  /** Where to look first. */
  near?: Point;
  onPlace: (place: Place) => void;
};

/** The search field of a picker. */
export function SearchLocationInput({
  placeholder,
  cityName = '',
  currentPinCoordinate,
  near,
  onPlace,
}: Props) {
  const search = usePlaceSearch(text => findPlaces(text, near), cityName);
  const show = useEffectEvent(search.setText);
  useEffect(() => show(cityName), [cityName]);

  const firstPin = useRef(currentPinCoordinate);
  useEffect(() => {
    if (!currentPinCoordinate || currentPinCoordinate === firstPin.current) return;
    const [lon, lat] = currentPinCoordinate;
    let isCurrent = true;
    getAddressFromLatLong({ lat, lon }, 1).then(
      ({ address = '' }) => isCurrent && show(address),
      // The text stays as it is.
      () => {},
    );
    return () => {
      isCurrent = false;
    };
  }, [currentPinCoordinate]);

  return <PlaceSearchCard search={search} placeholder={placeholder} onPick={place => onPlace(place)} />;
}
