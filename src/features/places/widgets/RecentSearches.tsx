import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Id } from '#/domain/listing/listingRecord';
import type { Place } from '#/domain/places/places';
import { same } from '#/services/formats';
import { strings } from '#/services/texts';
import { useRecentPlaces } from '../state/recent';
import { PillGroup } from './PillGroup';

const MOST = 5;

type RecentSearchesProps = {
  /** Shows the districts searched in this city, in place of the cities. */
  cityId?: Id | null;
  onPress: (place: Place) => void;
  style?: StyleProp<ViewStyle>;
};

/** The places searched lately in this language, as they stood when the page opened. */
export function RecentSearches({ cityId, onPress, style }: RecentSearchesProps) {
  const { cities } = useRecentPlaces();
  const [places] = useState<readonly Place[]>(() =>
    cityId
      ? (cities.find(city => same(city.cityId, cityId))?.districtData ?? [])
      : cities
          .filter(({ timeStamp }) => timeStamp)
          .sort((a, b) => b.timeStamp - a.timeStamp)
          .slice(0, MOST),
  );
  return (
    <PillGroup
      title={strings('searchRevamp.recentSearches')}
      places={places}
      textOf={cityId ? undefined : ({ city }) => city}
      onPress={onPress}
      style={style}
    />
  );
}
