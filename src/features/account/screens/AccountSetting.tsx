import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { InternationalHeader } from '#/components/headers/InternationalHeader';
import { Menu } from '#/components/lists/Menu';
import { tone } from '#/components/theme/colors';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useScreenTrail } from '#/services/screenTrail';
import { strings } from '#/services/texts';

export function AccountSetting() {
  const navigation = useAppNavigation();
  useScreenTrail(events.ACCOUNT_SETTING, previous =>
    trackEventName(events.PP_ACCOUNT_SETTING_REACHED, {
      Previous_screen: previous,
      Screen_name: events.ACCOUNT_SETTING,
    }),
  );
  const openDeletion = () => {
    trackEventName(routes.DELETE_ACCOUNT_PAGE_ROUTE);
    navigation.navigate(routes.DELETE_ACCOUNT_PAGE_ROUTE);
  };
  return (
    <View style={styles.page}>
      <InternationalHeader headerText={strings('accountHome.accountSettings')} isHeaderTextInCenter />
      <Menu
        rows={[
          {
            id: 'delete',
            icon: ICONOGRAPHY.DELETE,
            title: strings('accountHome.accountDelete'),
            isDanger: true,
            onPress: openDeletion,
          },
        ]}
        style={styles.menu}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.page },
  menu: { margin: 16 },
});
