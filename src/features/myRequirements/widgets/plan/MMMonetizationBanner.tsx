import { useEffectEvent, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { PremiumCrown } from '#/components/assets/drawings';
import { Press } from '#/components/buttons/Press';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import type { Id } from '#/domain/listing/listingRecord';
import { payable } from '#/domain/money/payment';
import { getSubscriptionPackageDetails, selectPremium } from '#/features/requirements/state/plan';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { fieldOf } from '#/services/names/fields';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { Failure } from '../Failure';
import { looks } from '../looks';
import { PlanSkeleton } from '../placeholders';
import { PlanTable } from './PlanTable';
import { PremiumBenefits } from './PremiumBenefits';
import { premiumPrice } from './premiumPrice';

type BannerProps = {
  source?: string;
  matchmakerReqId?: Id;
  /** The banner stands in a sheet, which has its own title and closes when another page opens. */
  isPopUpScreen?: boolean;
  /** Has that sheet wait beneath the questions. */
  reopen?: () => void;
};

/** The premium plan with its price, and the link to its questions and answers. */
export function MMMonetizationBanner({ source, matchmakerReqId, isPopUpScreen, reopen }: BannerProps) {
  const navigation = useAppNavigation();
  const plan = useApp(state => selectPremium(state).matchmakerSubscriptionData);
  const amount = payable(fieldOf(plan, ['amount', 'price', 'totalAmount'], 'price of the premium plan'));
  const { send, busy } = useAnswer(getSubscriptionPackageDetails.type);
  const event = { source, request_id: matchmakerReqId };

  const appear = useEffectEvent(() => {
    send();
    if (source) trackEventName(events.MM_PLAN_DISPLAYED, event);
  });
  useLayoutEffect(() => appear(), []);

  const upgrade = () => {
    trackEventName(events.MM_PREMUIM_UPGRADE_CLICKED, event);
    navigation.navigate(routes.PAYMENT_SECTION_SCREEN, {
      isSubscriptionPackage: true,
      amount: String(amount),
      source,
      matchmakerReqId,
    });
  };
  const openFaqs = () => {
    trackEventName(events.MM_FAQ_CLICKED, event);
    navigation.navigate(routes.MONETIZATION_FAQS, event);
    reopen?.();
  };

  return (
    <View style={styles.banner}>
      {isPopUpScreen ? null : (
        <Text role="heading" style={looks.heading}>
          {strings('lite.postRequirement.premium_Access')}
        </Text>
      )}
      <Text style={looks.note}>{strings('lite.postRequirement.planText')}</Text>
      {amount ? (
        <>
          {plan?.benefits?.length ? <PlanTable benefits={plan.benefits} /> : <PremiumBenefits />}
          <View style={styles.offer}>
            <PremiumCrown width={32} height={32} />
            <View style={looks.fill}>
              <Text style={styles.price}>{premiumPrice(amount)}</Text>
              <Text style={looks.note}>{strings('lite.postRequirement.planPrice')}</Text>
            </View>
          </View>
          <Press look="filled" text={strings('lite.postRequirement.upgradeNow')} onPress={upgrade} />
        </>
      ) : busy ? (
        <PlanSkeleton />
      ) : (
        <Failure onRetry={send} />
      )}
      <Text style={[looks.note, looks.centred]}>
        {strings('lite.postRequirement.haveQueries')}{' '}
        <TextLink onPress={openFaqs}>{strings('lite.postRequirement.viewFAQ')}</TextLink>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { gap: 16 },
  offer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderRadius: 16,
    backgroundColor: tone.goldTint,
  },
  price: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeExtraXLarge() },
});
