import { type RouteProp, StackActions, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { BackButtonComponent } from '#/components/headers/BackButtonComponent';
import { HeaderRow } from '#/components/headers/HeaderRow';
import { Menu } from '#/components/lists/Menu';
import { tone } from '#/components/theme/colors';
import { fontRegularEn, fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { useAppNavigation } from '#/services/navigation';
import { changeAppLang, strings } from '#/services/texts';
import * as families from './families';
import { KIT } from './route';

const FAMILIES = { ...families };
type Family = keyof typeof FAMILIES;

/** Every widget in its states, for whoever works on them: the families, or one of them. */
export function KitPage() {
  const navigation = useAppNavigation();
  const { params } = useRoute<RouteProp<{ [KIT]: { family?: Family } | undefined }>>();
  const family = params?.family;
  return (
    <View style={styles.page}>
      <HeaderRow
        start={<BackButtonComponent onPress={() => navigation.goBack()} />}
        title={family ?? 'kit'}
        end={<Press text={strings('app.language')} onPress={() => changeAppLang()} />}
      />
      <ScrollView contentContainerStyle={styles.samples}>
        {family ? (
          FAMILIES[family]?.map(({ name, element, isWide }) => (
            <View key={name} role="region" aria-label={name} style={styles.sample}>
              <Text style={styles.name}>{name}</Text>
              <View style={!isWide && styles.inset}>{element}</View>
            </View>
          ))
        ) : (
          <Menu
            style={styles.families}
            rows={Object.entries(FAMILIES).map(([name, samples]) => ({
              id: name,
              title: name,
              badge: samples.length,
              onPress: () => navigation.dispatch(StackActions.push(KIT, { family: name })),
            }))}
          />
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.white },
  samples: { paddingVertical: 16, gap: 40 },
  sample: { gap: 12 },
  families: { marginHorizontal: 16 },
  inset: { paddingHorizontal: 16 },
  name: { marginHorizontal: 16, ...fontSize.fontSizeSmall(), fontFamily: fontRegularEn, color: tone.muted },
});
