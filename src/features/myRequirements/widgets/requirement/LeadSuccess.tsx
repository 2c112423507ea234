import { StackActions } from '@react-navigation/native';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { clearAllRequirements } from '#/features/requirements/state/own';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { isRTL, strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { looks } from '../looks';

/** Confirms a submitted requirement that has no broker yet. It has a button when given a text for one. */
export function LeadSuccess({
  buttonText,
  onButtonClick,
}: {
  buttonText?: string;
  onButtonClick?: () => void;
}) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const navigateToMyReq = () => {
    trackEventName(events.SYR_GOTO_MY_REQ, { placement: events.POST_SYR_PAGE });
    dispatch(clearAllRequirements());
    navigation.dispatch(StackActions.popTo(routes.MY_REQUIREMENTS_PAGE_ROUTE, undefined, { merge: true }));
  };
  return (
    <OutcomePage
      testID="leadSuccess"
      tone="success"
      title={strings('MyRequirementDetails.successfullySubmitted')}
      lines={[
        strings('MyRequirementDetails.noAgent'),
        <Text key="note" style={[looks.note, looks.centred]}>
          {strings('MyRequirementDetails.noteText')}
          {'\n'}
          <TextLink testID="txtLink" onPress={navigateToMyReq}>
            {strings('MyRequirement.header')}
          </TextLink>
          {isRTL() ? null : ` ${strings('MyRequirementDetails.section')}`}
        </Text>,
      ]}
      buttons={buttonText ? [{ look: 'outlined', text: buttonText, onPress: onButtonClick }] : []}
      onClose={navigateToMyReq}
    />
  );
}
