import type { Ref } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet } from 'react-native';
import { again } from '#/components/buttons/again';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import type { Id } from '#/domain/listing/listingRecord';
import { same } from '#/services/formats';
import { getLocale, strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { type ForeignCountry, fetchInternationalProperties } from '../state/abroad';

/** The name of a country in the language of the app. */
export const countryTitle = ({ countryName, title }: ForeignCountry) =>
  countryName?.[getLocale()] ?? title ?? '';

/** The countries that have homes to offer, and the question for them. */
export function useCountries() {
  const dispatch = useAppDispatch();
  const countries = useApp(state => state.internationalReducer.internationalPropertiesData);
  const isBusy = useApp(state => state.internationalReducer.isInterProFetching) ?? false;
  const ask = () => dispatch(fetchInternationalProperties({ internationalProData: {} }));
  return { countries, isBusy, ask };
}

type CountrySheetProps = ReturnType<typeof useCountries> & {
  ref?: Ref<SheetHandle>;
  chosen?: Id;
  onChoose: (country: ForeignCountry) => void;
};

/** One country to choose. */
export const CountrySheet = ({ ref, countries, isBusy, ask, chosen, onChoose }: CountrySheetProps) => (
  <Sheet ref={ref} title={strings('search.chooseCountry')}>
    {isBusy ? (
      <ActivityIndicator aria-label={strings('app.loading')} color={tone.accent} style={styles.busy} />
    ) : countries?.length ? (
      <ScrollView role="radiogroup" contentContainerStyle={styles.list}>
        {countries.map(country => (
          <ChoiceRow
            key={country.id}
            chosen={same(country.id, chosen)}
            label={countryTitle(country)}
            onPress={() => onChoose(country)}
          />
        ))}
      </ScrollView>
    ) : countries ? (
      <OutcomePage frame="block" tone="empty" picture={null} title={strings('app.noDataFound')} />
    ) : (
      <OutcomePage
        frame="block"
        tone="problem"
        title={strings('app.somethingWentWrong')}
        buttons={[again(ask)]}
      />
    )}
  </Sheet>
);

const styles = StyleSheet.create({
  busy: { padding: 32 },
  list: { paddingHorizontal: 16, paddingBottom: 16 },
});
