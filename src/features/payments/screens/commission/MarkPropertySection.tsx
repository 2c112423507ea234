import { useState } from 'react';
import { View } from 'react-native';
import { again } from '#/components/buttons/again';
import { Press } from '#/components/buttons/Press';
import { ErrorMessage } from '#/components/fields/ErrorMessage';
import { NumberField } from '#/components/fields/numberFields';
import { NewHeader } from '#/components/headers/NewHeader';
import { Notice } from '#/components/notices/Notice';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { Text } from '#/components/words/Text';
import {
  DONTWISH_PAY,
  inRiyals,
  markedRentedYesArry,
  OTHER_AMT,
  payable,
  STANDARD_FEES,
} from '#/domain/money/payment';
import { heldNumber } from '#/domain/typing/typed';
import { trackEventName } from '#/services/analytics';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useAsk } from '#/state/useAsk';
import { endPayment, toMyListings } from '../../exits';
import { showPaymentProblem } from '../../problems';
import {
  fetchPaymentIntents,
  fetchPropertyCommission,
  resetCommissionUpdate,
  selectStandardFees,
  updatePropertyCommission,
} from '../../state/commission';
import { useResetOnClose } from '../../useResetOnClose';
import { NoPayment } from '../../widgets/faces';
import { looks } from '../../widgets/looks';
import { RadioButtonWithTextInput } from '../../widgets/RadioButtonWithTextInput';

const DEFAULT_ERROR_STATUS = 500;
const OTHER_AMOUNT = { digits: 7, decimals: 2 };

/** After a sale or a rental: pay the standard commission, another amount, or nothing. */
export function MarkPropertySection({ route }: ScreenProps<'COMMISSION_PAGE_ROUTE'>) {
  const { id, RentedFlag = false } = route?.params ?? {};
  return id === undefined ? (
    <NoPayment />
  ) : (
    <Commission postPropertyId={String(id)} RentedFlag={RentedFlag} />
  );
}

function Commission({ postPropertyId, RentedFlag }: { postPropertyId: string; RentedFlag: boolean }) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const intents = useApp(state => state.postPropertyReducer.paymentIntentData);
  const fees = useApp(selectStandardFees);
  const isLoading = useApp(state => state.postPropertyReducer.isFetchPropCommissionFetching);
  const updateError = useApp(state => state.postPropertyReducer.updatePropCommissionFetchErrorData);
  const [choice, setChoice] = useState<string>();
  const [typed, setTyped] = useState('');
  const [isChecked, setIsChecked] = useState(false);
  useAsk(fetchPaymentIntents());
  useAsk(fetchPropertyCommission({ postPropertyId }));
  useResetOnClose(resetCommissionUpdate());

  // If there is nothing to pay, the flow ends as soon as the server has accepted the update.
  const settle = useAnswer(updatePropertyCommission.type, {
    ok: body =>
      body.status === false
        ? showPaymentProblem(body)
        : endPayment(navigation, { route: routes.COMMISSION_THANKS_PAGE_ROUTE }),
    failed: showPaymentProblem,
  });

  const isPaid = choice === STANDARD_FEES || choice === OTHER_AMT;
  const amount = isPaid ? payable(choice === OTHER_AMT ? heldNumber(typed, OTHER_AMOUNT) : fees) : undefined;
  // The server may offer a choice that the app doesn't know. Such a choice must lead nobody to pay.
  const endsHere = isPaid ? choice === STANDARD_FEES && Number(fees) === 0 : choice !== DONTWISH_PAY;

  function handleNextButton() {
    // A second tap would send the update again.
    if (!navigation.isFocused()) return;
    setIsChecked(true);
    if (!choice || (isPaid && !amount && !endsHere)) return;
    const update = updatePropertyCommission({
      bodyData: { postPropertyId, paymentIntentId: choice, amount },
    });
    trackEventName('MP_commission_continue', { payment_intent: choice, is_rented: RentedFlag, amount });
    if (endsHere) return settle.send(update.payload);
    dispatch(update);
    if (!amount) toMyListings(navigation);
    // The app doesn't wait for the response. If the update failed, the user's next press shows the error.
    else if (updateError?.status === DEFAULT_ERROR_STATUS) showPaymentProblem(updateError);
    else
      navigation.navigate(routes.PAYMENT_SECTION_SCREEN, {
        amount: String(amount),
        RentedFlag,
        postPropertyId,
      });
  }

  const question = strings('commission.question');
  return (
    <Page>
      <NewHeader handleBackNav title={strings('commission.title')} />
      <PageBody>
        <View style={looks.list}>
          <Text role="heading" style={looks.heading}>
            {strings(RentedFlag ? 'commission.rented' : 'commission.sold')}
          </Text>
          <Text style={looks.note}>{strings('commission.about')}</Text>
        </View>
        {fees === undefined && isLoading === false ? (
          <Notice
            look="problem"
            text={strings('commission.feesUnknown')}
            action={again(() => dispatch(fetchPropertyCommission({ postPropertyId })))}
          />
        ) : (
          <View style={looks.box}>
            <Text style={looks.note}>{strings('commission.fees')}</Text>
            <Text style={looks.amount}>{inRiyals(fees) ?? '…'}</Text>
          </View>
        )}
        <View>
          <Text style={looks.title}>{question}</Text>
          <RadioButtonWithTextInput
            label={question}
            options={intents?.length ? intents : markedRentedYesArry()}
            selectedId={choice}
            onSelect={id => {
              setChoice(id);
              setIsChecked(false);
            }}
            field={
              choice === OTHER_AMT ? (
                <NumberField
                  label={strings('propertyInsights.Amount')}
                  isMoney
                  {...OTHER_AMOUNT}
                  end={strings('payment.SAR')}
                  value={typed}
                  onChangeText={setTyped}
                  error={isChecked && !amount ? strings('postProperty.paymentScreen.pleaseEnterAmount') : ''}
                />
              ) : null
            }
          />
          <ErrorMessage message={isChecked && !choice ? 'commission.choose' : undefined} />
        </View>
      </PageBody>
      <PageFoot>
        <Press
          look="filled"
          text={strings('payment.continue')}
          busy={settle.busy}
          disabled={choice === STANDARD_FEES && fees === undefined}
          onPress={handleNextButton}
        />
      </PageFoot>
    </Page>
  );
}
