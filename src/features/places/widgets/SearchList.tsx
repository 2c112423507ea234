import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { again } from '#/components/buttons/again';
import { PickList, type PickRow } from '#/components/choices/PickList';
import { Notice } from '#/components/notices/Notice';
import { Skeleton } from '#/components/skeletons/Skeleton';
import { bar, shimmer, times } from '#/components/skeletons/shapes';
import { MAX_DISTRICT, type Place, type Places, readPlaces } from '#/domain/places/places';
import type { Suggestion } from '#/features/search/state/cityLists';
import { same } from '#/services/formats';
import { strings } from '#/services/texts';
import { placeLine } from '../placeLine';
import { useFoundPlaces, useNextDistricts, useTopLocations } from '../placeLists';

type Row = PickRow & { place?: Place; listing?: Suggestion };

const isPlace = (found: Suggestion): found is Place & Suggestion =>
  !found.searchType || found.searchType === 'location';

/** A place, or a listing that was found by its number. */
function lineOf(found: Suggestion): Row[] {
  if (!found.title) return [];
  if (isPlace(found)) return [placeLine(found)];
  if (!found.listingReference) return [];
  return [
    {
      id: `listing ${found.id}`,
      text: `${strings('postProperty.item.id')}: ${found.listingReference}`,
      more: found.title,
      icon: ICONOGRAPHY.HOME_OUTLINE,
      listing: found,
    },
  ];
}

type SearchListProps = {
  /** The places chosen so far. */
  chosen: Places;
  /** What was typed. */
  text: string;
  propertyFor: string;
  onAddLocation: (place: Place) => void;
  onDetailPage: (listing: Suggestion) => void;
  /** Scrolls with the list, above it. */
  head?: ReactElement | null;
};

/** What can be chosen next: matches of the text, else districts of the chosen city, else cities. */
export function SearchList({
  chosen,
  text,
  propertyFor,
  onAddLocation,
  onDetailPage,
  head,
}: SearchListProps) {
  const { cityId, districtIds } = readPlaces(chosen);
  const isFull = districtIds.length >= MAX_DISTRICT;
  const matches = useFoundPlaces({ text, propertyFor });
  const cities = useTopLocations(propertyFor);
  const districts = useNextDistricts({ cityId, chosen: districtIds, propertyFor });

  // The first letters change nothing until they have found something.
  const isSearching = text.trim() !== '' && (matches.found || matches.hasFailed);
  const offer = isSearching ? matches : cityId ? districts : cities;
  const last = chosen.at(-1);
  const title = districtIds.length
    ? strings('searchRevamp.nearbydis')
    : cityId
      ? `${strings('searchRevamp.popularDistrictsin')} ${last?.city ?? last?.title}`
      : strings('searchRevamp.top_Locations');

  // A district of the chosen city can join the choice, so those come first.
  const isAtHand = (place: Suggestion) => Boolean(cityId) && same(place.cityId, cityId);
  const found = isSearching
    ? offer.found?.slice().sort((a, b) => Number(isAtHand(b)) - Number(isAtHand(a)))
    : isFull
      ? []
      : offer.found;
  const rows = found?.flatMap(lineOf) ?? [];
  return (
    <PickList
      // The chosen places stand at the top: after each choice the list starts there again.
      key={last?.title}
      sections={[{ title: isSearching ? null : title, rows, isFound: true }]}
      find={isSearching ? matches.find : ''}
      onPick={({ place, listing }) => (place ? onAddLocation(place) : listing && onDetailPage(listing))}
      head={
        <>
          {head}
          {isFull ? (
            <Notice text={strings('searchRevamp.maxDistrictSelected')} style={styles.notice} />
          ) : null}
        </>
      }
      none={found ? isSearching ? undefined : null : <Waiting {...offer} />}
    />
  );
}

/** In place of rows that have not come yet. */
const Waiting = ({ hasFailed, retry }: { hasFailed: boolean; retry: () => void }) =>
  hasFailed ? (
    <Notice
      look="problem"
      text={strings('app.somethingWentWrong')}
      action={again(retry)}
      style={styles.notice}
    />
  ) : (
    <Skeleton tree={ROWS} />
  );

const ROWS = shimmer(times(6, bar('70%', 16, 32)));

const styles = StyleSheet.create({ notice: { marginTop: 16 } });
