import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { IMAGES } from '#/components/assets/images';
import { again } from '#/components/buttons/again';
import { PickList } from '#/components/choices/PickList';
import { BackButtonComponent } from '#/components/headers/BackButtonComponent';
import { topInset } from '#/components/headers/HeaderRow';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Picture } from '#/components/pictures/Picture';
import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, shimmer, times } from '#/components/skeletons/shapes';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { DealsCity } from '#/domain/search/deals';
import { same } from '#/services/formats';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { rowOf } from './DealsModal';

type DealsOnBoardingProps = {
  cities?: readonly DealsCity[];
  hasFailed?: boolean;
  onRetry: () => void;
  onSelectionCity: (city: DealsCity) => void;
};

/** The first visit: in which city somebody wants to see deals. */
export function DealsOnBoarding({ cities, hasFailed, onRetry, onSelectionCity }: DealsOnBoardingProps) {
  const navigation = useAppNavigation();
  return (
    <View style={styles.page}>
      <Picture
        testID={testIds.dealsImageOnboarding}
        source={IMAGES.DealsOnBoardngPng}
        fit="cover"
        style={styles.picture}
      />
      <BackButtonComponent look="disc" onPress={() => navigation.goBack()} style={styles.back} />
      <View style={styles.panel}>
        <Text testID={testIds.dealsCityListHeader} role="heading" style={styles.title}>
          {strings('deals.selectYour')}
        </Text>
        <View testID={testIds.dealsCityV2list} style={styles.list}>
          <PickList
            sections={[{ rows: (cities ?? []).map(rowOf) }]}
            onPick={({ id }) => {
              const city = cities?.find(each => same(rowOf(each).id, id));
              if (city) onSelectionCity(city);
            }}
            none={
              hasFailed ? (
                <OutcomePage
                  frame="block"
                  tone="problem"
                  title={strings('app.somethingWentWrong')}
                  buttons={[again(onRetry)]}
                />
              ) : cities ? (
                <OutcomePage
                  frame="block"
                  tone="empty"
                  picture={files.nothing}
                  title={strings('deals.none')}
                />
              ) : (
                <CityRows />
              )
            }
          />
        </View>
      </View>
    </View>
  );
}

const CityRows = placeholder(shimmer(times(3, bar('60%', 20, 16)), { paddingVertical: 8 }));

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.white },
  picture: { width: '100%', height: '30%' },
  back: { position: 'absolute', top: topInset() + 8, start: 16 },
  panel: {
    flex: 1,
    marginTop: -24,
    paddingTop: 24,
    borderTopStartRadius: 24,
    borderTopEndRadius: 24,
    backgroundColor: tone.white,
  },
  title: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeLarge(),
    paddingHorizontal: 16,
    paddingBottom: 8,
    color: tone.ink,
  },
  list: { flex: 1 },
});
