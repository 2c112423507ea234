import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { shallowEqual } from 'react-redux';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import type { Id } from '#/domain/listing/listingRecord';
import { locationData, locationTypes } from '#/domain/places/places';
import { chooseOnly } from '#/domain/search/filters';
import {
  bottomSheetBudgetRangeBuy,
  bottomSheetBudgetRangeRent,
  commercialPropertyTypeData,
  propertyTypeData,
} from '#/domain/search/filterTables';
import { FILTER_CARD_TYPE, withBudget, withTypes } from '#/domain/search/resultCards';
import { useFilterEvent } from '#/features/filters/useFilterEvent';
import { selectPlaceSearch, selectSearch } from '#/features/search/selectors';
import { srpUpdateFilterSelection } from '#/features/search/state/context';
import { useSearchCopy } from '#/features/search/state/copies';
import { srpOnSetSelectionLocation } from '#/features/search/state/placeSearch';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import { strings, type TextKey } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { InListCard } from './InListCard';

/** The row that a card stands below, counted from 0. A list may reuse a card for another row: that is another card. */
type CardProps = { _index: number };

const facts = (card: keyof typeof FILTER_CARD_TYPE, index: number) => ({
  filter_position: `${index + 1}th`,
  filter_card_type: FILTER_CARD_TYPE[card],
  placement: consts.ON_SRP,
});

/** Changes the selection of the results, and reports it once the search says what was chosen. */
function useSelectionCard(card: 'propertyType' | 'budget', index: number) {
  const dispatch = useAppDispatch();
  const { fireEvent } = useFilterEvent({ isProjectOnlySRP: false });
  const selection = useApp(state => selectSearch(state).srpSelectedFilter);
  const isWaiting = useRef(false);
  const report = useEffectEvent(() => {
    if (isWaiting.current) fireEvent(events.FILTER_CARD_CLICKED, consts.SRP_LIST_PAGE, facts(card, index));
    isWaiting.current = false;
  });
  useEffect(() => {
    if (selection) report();
  }, [selection]);
  return (change: (held: typeof selection) => typeof selection) => {
    isWaiting.current = true;
    const changed = change(selection);
    if (changed) dispatch(srpUpdateFilterSelection(changed));
  };
}

/** What is chosen on a card, for as long as it offers the same. */
function useChoice<Chosen>(offer: unknown, none: Chosen) {
  const [held, setHeld] = useState({ offer, chosen: none });
  const of = (choice: typeof held) => (choice.offer === offer ? choice.chosen : none);
  const choose = (change: (chosen: Chosen) => Chosen) => setHeld(now => ({ offer, chosen: change(of(now)) }));
  return [of(held), choose] as const;
}

const toggled = (ids: readonly Id[], id: Id) =>
  ids.some(held => same(held, id)) ? ids.filter(held => !same(held, id)) : [...ids, id];

function PropertyTypes({ _index }: CardProps) {
  const { category } = useSearchCopy('results');
  const apply = useSelectionCard('propertyType', _index);
  const types = category === consts.COMMERCIAL ? commercialPropertyTypeData : propertyTypeData;
  const [chosen, choose] = useChoice<readonly Id[]>(types, []);
  return (
    <InListCard
      testID={testIds.mainRootWrapperPropTypeCardSRP}
      title={strings('filter.selectPropertyType')}
      options={types.map(({ id, propertyTitle }) => ({ id, text: strings(propertyTitle as TextKey) }))}
      chosen={chosen}
      onChoose={id => choose(ids => toggled(ids, id))}
      onApply={() => apply(held => withTypes(held, chooseOnly(types, chosen)))}
    />
  );
}

function Budgets({ _index }: CardProps) {
  const { purpose } = useSearchCopy('results');
  const apply = useSelectionCard('budget', _index);
  const isRent = purpose === consts.PROPERTY_RENT;
  const ranges = isRent ? bottomSheetBudgetRangeRent : bottomSheetBudgetRangeBuy;
  const [chosen, choose] = useChoice<Id | null>(ranges, null);
  return (
    <InListCard
      testID={testIds.mainRootWrapperBudgetCardSRP}
      title={strings(isRent ? 'filter.bottomSheetSetYourBudgetRent' : 'filter.bottomSheetSetYourBudget')}
      options={ranges.map(({ id, propertyTitle }) => ({ id, text: strings(propertyTitle as TextKey) }))}
      chosen={chosen}
      onChoose={id => choose(held => (same(held, id) ? null : id))}
      onApply={() => apply(held => withBudget(held, ranges.find(({ id }) => same(id, chosen))?.range))}
      chipStyle={styles.half}
    />
  );
}

function Districts({ _index }: CardProps) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const { fireEvent } = useFilterEvent({ isProjectOnlySRP: false });
  const { places = [], nearbyList = [] } = useApp(
    state => ({
      places: selectPlaceSearch(state).srpSelectedLocationList,
      nearbyList: state.propertyListReducer.nearbyList,
    }),
    shallowEqual,
  );
  const [chosen, choose] = useChoice<readonly Id[]>(nearbyList, []);
  if (!nearbyList.length) return null;

  const [first] = places;
  const isDistrict = first?.locationType === locationTypes.DISTRICT;
  const offered = isDistrict && nearbyList.length >= 5 ? nearbyList.slice(0, -1) : nearbyList;
  const apply = () => {
    const now = offered.filter(({ districtId }) => chosen.some(id => same(id, districtId)));
    const { cityId, cityName, district, districtId, districtCount } = locationData(now);
    fireEvent(events.FILTER_CARD_CLICKED, consts.SRP_LIST_PAGE, {
      ...facts('district', _index),
      city_id: cityId,
      city: cityName,
      district: String(district),
      district_list: String(district),
      district_id: String(districtId),
      district_count: districtCount,
    });
    // Only now: the event tells the new districts beside those that were searched in.
    dispatch(srpOnSetSelectionLocation(now));
  };
  const chooseAnother = () => {
    navigation.navigate(routes.SEARCH_REVAMP_ROUTE, { parentScreen: consts.SRP_LIST_PAGE });
    trackEventName(events.CHOOSE_ANOTHER_DISTRICT_CLICKED, {
      filter_card_type: consts.DISTRICT,
      placement: consts.ON_SRP,
      screen_type: consts.SRP_LIST_PAGE,
    });
  };
  return (
    <InListCard
      testID={testIds.districtCardMainRootWrapper}
      title={
        isDistrict
          ? strings('filter.chooseFromNearbyLocalities')
          : `${strings('filter.topLocalities')} ${first?.title ?? ''}`
      }
      options={offered.map(({ districtId, srpTitle, title }) => ({
        id: districtId,
        text: srpTitle || title,
      }))}
      chosen={chosen}
      onChoose={id => choose(ids => toggled(ids, id))}
      onApply={apply}
    >
      <Press
        look="plain"
        testID={testIds.chooseAnother}
        icon={ICONOGRAPHY.SEARCH_NEW}
        iconSize={16}
        text={strings('filter.chooseAnother')}
        onPress={chooseAnother}
        style={styles.another}
        textStyle={styles.anotherText}
      />
    </InListCard>
  );
}

/** Districts of the city, or near the district, that is searched in. */
export const DistrictCardSRP = ({ _index }: CardProps) => <Districts key={_index} _index={_index} />;
export const PropertyTypeCardSRP = ({ _index }: CardProps) => <PropertyTypes key={_index} _index={_index} />;
export const BudgetCardSRP = ({ _index }: CardProps) => <Budgets key={_index} _index={_index} />;

const styles = StyleSheet.create({
  half: { flexBasis: '45%', flexGrow: 1, paddingHorizontal: 8 },
  another: { minHeight: 36, borderRadius: 8, borderColor: tone.edge },
  anotherText: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular() },
});
