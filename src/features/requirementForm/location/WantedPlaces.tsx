import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { ErrorMessage } from '#/components/fields/ErrorMessage';
import { Field } from '#/components/fields/Field';
import { MAX_DISTRICT_LIST } from '#/domain/requirement/places';
import { inForm, inGap } from '#/features/posting/widgets/fields/field';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { DistrictChips } from './DistrictChips';
import { usePlaces } from './usePlaces';

type Props = {
  cityError?: string;
  districtError?: string;
  /** Where the form was opened from, for analytics. */
  source?: string;
  screenType?: string;
};

/** The form's city and up to five districts. */
export function WantedPlaces({ cityError, districtError, source, screenType }: Props) {
  const navigation = useAppNavigation();
  const { city, districts, setDistricts } = usePlaces();
  return (
    <View style={styles.block}>
      <Field
        label={strings('lite.postRequirement.cityAndDistricts')}
        placeholder={strings('lite.postRequirement.selectCity')}
        value={city?.name ?? ''}
        {...inForm({ error: cityError })}
        onPress={() => navigation.navigate(routes.CITYSELECTION_VIEW, { source, screenType })}
      />
      {city ? (
        <>
          <DistrictChips
            districts={districts}
            onRemove={removed => setDistricts(districts.filter(district => district !== removed))}
          />
          <View>
            <Press
              look="soft"
              icon={ICONOGRAPHY.PLUS}
              iconSize={16}
              text={strings(
                districts.length ? 'lite.postRequirement.addMore' : 'lite.postRequirement.addDistrict',
              )}
              disabled={districts.length >= MAX_DISTRICT_LIST}
              onPress={() =>
                navigation.navigate(routes.SHARE_REQUIREMENT_MAP_VIEW, { selectedCityItem: city, source })
              }
              style={styles.add}
            />
            <ErrorMessage message={districtError} messageContainer={inGap} />
          </View>
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12 },
  add: { alignSelf: 'flex-start' },
});
