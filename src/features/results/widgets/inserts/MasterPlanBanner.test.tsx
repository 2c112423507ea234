import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { makePlace } from '#/domain/places/places';
import { srpOnSetSelectionLocation } from '#/features/search/state/placeSearch';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { MasterPlanBanner } from './MasterPlanBanner';

const navigation = {
  isFocused: () => true,
  addListener: () => () => undefined,
} as unknown as ComponentProps<typeof NavigationContext>['value'];
const picture = () => screen.queryByRole('button', { name: strings('navigation.masterPlan') });

test('shows the plans of the place; without any, what they are, but not to somebody who rents', async () => {
  const { store, calls, inStore: InStore } = start();
  const city = makePlace('city', { cityId: 7, name: 'Abha' });
  act(() => store.dispatch(srpOnSetSelectionLocation([city])));
  render(
    <NavigationContext value={navigation}>
      <InStore>
        <MasterPlanBanner />
      </InStore>
    </NavigationContext>,
  );
  expect(calls[0]?.body).toMatchObject({ includeProperties: true, propertyFor: 'sale', cityId: 7 });
  const bannerImage = 'https://content.example/plans.webp';
  await calls[0]?.answer({ bannerImage, properties: [{ id: 1, projectInfo: { title: 'Park' } }] });
  expect(screen.getByRole('heading')).toHaveTextContent(/Abha \(1\)$/);
  expect(screen.getByRole('link', { name: /^Park/ })).toBeVisible();

  act(() => store.dispatch(srpOnSetSelectionLocation([makePlace('city', { cityId: 8, name: 'Tabuk' })])));
  expect(screen.queryByRole('link')).toBeNull();
  await calls[1]?.answer({ bannerImage, properties: [] });
  expect(picture()).toBeVisible();
  act(() => store.dispatch({ type: 'SRP_UPDATE_PURCHASE_OPTION', payload: { data: consts.PROPERTY_RENT } }));
  await calls[2]?.answer({ bannerImage, properties: [] });
  expect(picture()).toBeNull();
});
