import { useEffect, useState } from 'react';
import { Notice } from '#/components/notices/Notice';
import { failureText } from '#/components/notices/outcomes';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { SheetHead } from '#/components/sheets/Sheet';
import { useCreation } from '#/features/unsettled/useCreation';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { handleInviteSubUser } from '../state/changes';
import { SubUserForm, type SubUserValues } from './SubUserForm';

const REFUSAL_MS = 2000;

/** The content of the invitation sheet: the form, then its confirmation. Closing the sheet forgets both. */
export function EnterSubUser({ onSend, onClose }: { onSend: () => void; onClose: () => void }) {
  const [isSent, setIsSent] = useState(false);
  /** A refusal goes by itself. What may have arrived stays told until the next press. */
  const [problem, setProblem] = useState<{ text: string; isRefusal?: boolean }>();
  useEffect(() => {
    if (!problem?.isRefusal) return;
    const timer = setTimeout(() => setProblem(undefined), REFUSAL_MS);
    return () => clearTimeout(timer);
  }, [problem]);

  const { send, busy } = useCreation(handleInviteSubUser.type, {
    ok({ status, message }) {
      if (!status) return setProblem({ text: failureText(message), isRefusal: true });
      trackEventName(events.ADD_SUBUSER_SUCCESS_EVENT, { screen_name: consts.ADD_MANAGE_SUB_USER_PAGE });
      setIsSent(true);
    },
    failed: message => setProblem({ text: failureText(message) }),
  });
  const invite = ({ userName, phoneNumber }: SubUserValues) => {
    setProblem(undefined);
    onSend();
    send({ data: { params: { name: userName, phoneNumberCountryCode: consts.COUNTRY_CODE, phoneNumber } } });
    trackEventName(events.MYPROFILE_SUBUSER_INVITED);
  };

  return isSent ? (
    <OutcomePage
      frame="sheet"
      tone="success"
      title={strings('subUser.invitationSent')}
      lines={[strings('subUser.acceptsOrrejects')]}
      buttons={[{ text: strings('auctionNotification.done'), onPress: onClose }]}
    />
  ) : (
    <>
      <SheetHead title={strings('subUser.title')} onClose={onClose} />
      <SubUserForm busy={busy} onSubmit={invite}>
        {problem ? <Notice look="problem" text={problem.text} /> : null}
      </SubUserForm>
    </>
  );
}
