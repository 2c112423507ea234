import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { Bubble, type BubbleHandle } from '#/components/notices/Bubble';
import { PageFoot } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';

/** The terms' checkbox and the create button, which only points at the checkbox until it is ticked. */
export function IntroeWalletFooter({ isBusy, onCreate }: { isBusy: boolean; onCreate: () => void }) {
  const navigation = useAppNavigation();
  const bubble = useRef<BubbleHandle>(null);
  const [isTermsAccepted, setIsTermsAccepted] = useState(false);
  const toggle = () => setIsTermsAccepted(!isTermsAccepted);
  const agreement = strings('EWallet.termsAndConditions');
  const terms = strings('scheduleProperty.termsAndCondition');
  return (
    <PageFoot>
      <View style={styles.terms}>
        <Bubble
          ref={bubble}
          text={strings('EWallet.pleaseConfirmThis')}
          onAnchorPress={toggle}
          anchor={
            <ChoiceRow
              mark="check"
              aria-label={`${agreement} ${terms}`}
              chosen={isTermsAccepted}
              style={styles.box}
              onPress={toggle}
            />
          }
        />
        <Text style={styles.text}>
          {agreement}{' '}
          <TextLink onPress={() => navigation.navigate(routes.WALLET_TERMS_PAGE_ROUTE)}>{terms}</TextLink>
        </Text>
      </View>
      <Press
        look="filled"
        text={strings('EWallet.createEWallet')}
        disabled={isBusy}
        onPress={() => (isTermsAccepted ? onCreate() : bubble.current?.toggleTooltip())}
      />
    </PageFoot>
  );
}

const styles = StyleSheet.create({
  terms: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  box: { minHeight: 32 },
  text: { flex: 1, color: tone.slate },
});
