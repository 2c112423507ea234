import { type ReactNode, type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { PickList } from '#/components/choices/PickList';
import { topInset } from '#/components/headers/HeaderRow';
import { Page, PageBody } from '#/components/pages/Page';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import type { Id } from '#/domain/listing/listingRecord';
import { locationTypes, type Place, type Places } from '#/domain/places/places';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { isOfKind } from '../pick';
import { placeLine } from '../placeLine';
import { useFoundPlaces } from '../placeLists';
import { Awaited } from './Awaited';
import { PlaceInput, type PlaceInputHandle } from './PlaceInput';

type PlaceSearchPageProps = {
  ref?: Ref<PlaceInputHandle>;
  hint: string;
  propertyFor: string;
  /** Finds only districts of this city; otherwise only cities. */
  cityId?: Id | null;
  /** What a search without a match says. */
  none: string;
  /** What was picked already. */
  picked?: Places;
  onPick: (place: Place) => void;
  /** Stands below the list. */
  foot?: ReactNode;
  /** What shows while nothing is typed. */
  children: ReactNode;
};

/** A page to find places of one kind in. */
export function PlaceSearchPage({
  ref,
  hint,
  propertyFor,
  cityId,
  none,
  picked = [],
  onPick,
  foot,
  children,
}: PlaceSearchPageProps) {
  const navigation = useAppNavigation();
  const [text, setText] = useState('');
  const matches = useFoundPlaces({ text, propertyFor, cityId });
  const isWanted = isOfKind(cityId ? locationTypes.DISTRICT : locationTypes.CITY);
  return (
    <Page>
      <PlaceInput
        ref={ref}
        hint={hint}
        busy={matches.busy}
        onSearch={setText}
        start={
          <Touch aria-label={strings('app.back')} onPress={() => navigation.goBack()}>
            <Picture source={ICONOGRAPHY.CHEVRONLEFT} size={20} tint={tone.ink} mirror="rtl" />
          </Touch>
        }
        style={styles.input}
      />
      {text.trim() ? (
        <View style={[styles.list, !matches.found && styles.waiting]}>
          <Awaited list={matches}>
            {found => (
              <PickList
                sections={[{ rows: found.filter(isWanted).map(placeLine), isFound: true }]}
                find={text}
                chosen={picked.map(place => placeLine(place).id)}
                onPick={({ place }) => onPick(place)}
                none={none}
              />
            )}
          </Awaited>
        </View>
      ) : (
        <PageBody isLast={!foot} style={styles.content}>
          {children}
        </PageBody>
      )}
      {foot}
    </Page>
  );
}

const styles = StyleSheet.create({
  input: { paddingTop: topInset(), paddingHorizontal: 16, paddingBottom: 8 },
  list: { flex: 1 },
  waiting: { padding: 16 },
  content: { paddingTop: 0 },
});
