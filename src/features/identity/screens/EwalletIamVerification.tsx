import { StyleSheet } from 'react-native';
import { NewHeader } from '#/components/headers/NewHeader';
import { tone } from '#/components/theme/colors';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { EwalletIamVerificationComponent } from '../widgets/EwalletIamVerificationComponent';

/** The page before the national-ID check, which explains it. */
export function EwalletIamVerification({ route }: ScreenProps<'EwalletIamVerification'>) {
  const navigation = useAppNavigation();
  return (
    <EwalletIamVerificationComponent
      header={<NewHeader handleBackNav backLook="disc" containerViewStyle={styles.header} />}
      buttonTitle={strings('verifyNow')}
      onPress={() => navigation.navigate(routes.NID_VERIFICATION, route?.params)}
    />
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: tone.clear },
});
