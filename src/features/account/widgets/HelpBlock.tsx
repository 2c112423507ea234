import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Menu, type MenuRow } from '#/components/lists/Menu';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { trackEventName } from '#/services/analytics';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useSwitchLanguage } from '../useSwitchLanguage';

/** The entry that names the other language and switches to it. */
export function useLanguageRow(options: { resetSearch: boolean }): MenuRow {
  const switchLanguage = useSwitchLanguage();
  return {
    id: 'language',
    icon: ICONOGRAPHY.Language,
    title: strings('profileRevamp.language'),
    end: (
      <View style={styles.pill}>
        <Text style={styles.other}>{strings('profileRevamp.selectLanguage')}</Text>
      </View>
    ),
    onPress: () => switchLanguage(options),
  };
}

/** Help and the language. */
export function HelpBlock() {
  const navigation = useAppNavigation();
  const help = () => {
    navigation.navigate(routes.HELP_SUPPORT_PAGE_ROUTE);
    trackEventName('profile_helpNsupport_Clicked');
  };
  return (
    <Menu
      rows={[
        {
          id: 'help',
          icon: ICONOGRAPHY.INFORMATION,
          title: strings('profileRevamp.helpAndSupport'),
          onPress: help,
        },
        useLanguageRow({ resetSearch: true }),
      ]}
    />
  );
}

const styles = StyleSheet.create({
  pill: { paddingHorizontal: 14, paddingVertical: 6, borderRadius: 16, backgroundColor: tone.accentTint },
  other: { ...fonts.fontFamilyRegularLanguageSwitch(), ...fontSize.fontSizeRegular(), color: tone.accent },
});
