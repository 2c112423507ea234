import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { makePlace } from '#/domain/places/places';
import { srpOnSetSelectionLocation } from '#/features/search/state/placeSearch';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { setI18nConfig } from '#/services/texts';
import { start } from '#/testing/store';
import { useFilterSelection } from '../../useFilterSelection';
import { BudgetCardSRP, DistrictCardSRP, PropertyTypeCardSRP } from './filterCards';

const mockTold: [name: string, params?: object][] = [];
jest.mock('#/services/analytics', () => ({
  trackEventName: (...event: [string, object?]) => mockTold.push(event),
}));

beforeAll(() => setI18nConfig('en'));
beforeEach(() => {
  jest.useFakeTimers();
  mockTold.length = 0;
});
afterEach(() => jest.restoreAllMocks());

const CARDS = { district: DistrictCardSRP, propertyType: PropertyTypeCardSRP, budget: BudgetCardSRP };

/** Each card at the first of its rows. */
function Results() {
  const { filterCard } = useFilterSelection();
  return (Object.keys(CARDS) as (keyof typeof CARDS)[]).map(name => {
    const Card = CARDS[name];
    const [row] = filterCard[name] ?? [];
    return row === undefined ? null : <Card key={name} _index={row} />;
  });
}

const city = makePlace('city', { cityId: 7, name: 'Abha' });
const districts = [1, 2, 3, 4, 5].map(districtId =>
  makePlace('district', { cityId: 7, city: 'Abha', districtId, name: `District ${districtId}` }),
);

async function open() {
  const { store, calls, inStore: InStore } = start();
  const navigate = jest.fn();
  const navigation = { navigate, addListener: () => () => {} } as unknown as ComponentProps<
    typeof NavigationContext
  >['value'];
  act(() => store.dispatch(srpOnSetSelectionLocation([city])));
  render(
    <NavigationContext value={navigation}>
      <InStore>
        <Results />
      </InStore>
    </NavigationContext>,
  );
  await calls[0]?.answer({ allCities: districts });
  return { store, calls, navigate };
}

const press = (role: 'checkbox' | 'radio' | 'button', name: string) => {
  fireEvent.press(screen.getByRole(role, { name }));
  act(() => jest.advanceTimersByTime(50));
};
const told = () => mockTold.flatMap(([name, params]) => (name === events.FILTER_CARD_CLICKED ? params : []));

test('each card changes the search, reports what is searched then, and makes room for the next', async () => {
  const { store, calls } = await open();
  expect(calls[0]?.body).toMatchObject({ cityId: 7 });
  expect(screen.queryByRole('button', { name: 'Apply' })).toBeNull();

  press('checkbox', 'Villa / townhouse');
  press('button', 'Apply');
  expect(screen.queryByRole('checkbox', { name: 'Villa / townhouse' })).toBeNull();
  expect(told()).toMatchObject([
    { filter_position: '8th', filter_card_type: 'property', property_type: 'Villa / townhouse' },
  ]);

  press('radio', 'Up to 500,000');
  press('radio', '1 to 2 million');
  press('button', 'Apply');
  expect(screen.queryByRole('radio')).toBeNull();
  // It stood where the card of types had been.
  expect(told()[1]).toMatchObject({ filter_position: '8th', filter_card_type: 'BUDGET', price: '1M - 2M' });

  press('checkbox', 'District 4');
  press('checkbox', 'District 2');
  press('button', 'Apply');
  expect(store.getState().searchRevamapReducer.srpSelectedLocationList).toEqual([districts[1], districts[3]]);
  expect(screen.queryByRole('checkbox')).toBeNull();
  expect(told()[2]).toMatchObject({
    filter_position: '5th',
    district: 'District 2,District 4',
    district_count: 2,
    searched_district_id: '',
  });
});

test('a choice is taken back by a second tap, and two taps at once are one', async () => {
  await open();
  const villa = screen.getByRole('checkbox', { name: 'Villa / townhouse' });
  fireEvent.press(villa);
  press('checkbox', 'Villa / townhouse');
  expect(villa).toBeChecked();
  press('checkbox', 'Villa / townhouse');
  // Two fingers, or a busy phone, choose two.
  const two = ['District 1', 'District 2'];
  for (const name of two) fireEvent.press(screen.getByRole('checkbox', { name }));
  act(() => jest.advanceTimersByTime(50));
  for (const name of two) expect(screen.getByRole('checkbox', { name })).toBeChecked();
  for (const name of two) press('checkbox', name);
  press('radio', 'Over 2 million');
  press('radio', 'Over 2 million');
  expect(screen.queryByRole('button', { name: 'Apply' })).toBeNull();
});

test('districts and budgets follow the purpose, and a choice of the other one is dropped', async () => {
  const { store, calls } = await open();
  press('radio', 'Up to 500,000');
  act(() => store.dispatch({ type: 'SRP_UPDATE_PURCHASE_OPTION', payload: { data: 'rent' } }));
  expect(screen.getByRole('radio', { name: 'Up to 30,000' })).not.toBeChecked();
  expect(calls.at(-1)?.body).toMatchObject({ cityId: 7, propertyFor: 'rent' });
});

test('districts of the old place leave with it; near a district the last one found is left out', async () => {
  const { store, calls, navigate } = await open();
  press('checkbox', 'District 1');
  act(() => store.dispatch(srpOnSetSelectionLocation([districts[0]!])));
  expect(screen.queryByRole('checkbox', { name: /District/ })).toBeNull();
  await calls[1]?.answer({ allCities: districts });
  expect(screen.getAllByRole('checkbox', { name: /District/ })).toHaveLength(4);
  expect(screen.getByRole('checkbox', { name: 'District 1' })).not.toBeChecked();
  press('button', 'Another place');
  expect(navigate).toHaveBeenCalledWith(routes.SEARCH_REVAMP_ROUTE, { parentScreen: 'SRP List' });
});
