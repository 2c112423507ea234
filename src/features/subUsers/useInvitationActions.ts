import { showBanner } from '#/components/notices/Banner';
import { showFailure, whenFailed } from '#/components/notices/outcomes';
import { ask } from '#/platform/phone';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import { cancelInviteSubuser, deleteInviteSubuser, type Reply, resendInviteSubuser } from './state/changes';
import type { SubUser } from './state/list';

const ACTIONS = {
  cancel: {
    label: 'subUser.cancelInviteBtn',
    title: 'subUser.cancelInvite',
    question: 'subUser.cancelThisInvite',
    clicked: events.SUBUSER_REVOKED_CLICKED,
    no: events.SUBUSER_REVOKED_NO_CLICKED,
    yes: events.MYPROFILE_SUBUSER_REVOKED,
  },
  delete: {
    label: 'subUser.deleteInviteBtn',
    title: 'subUser.deleteInvite',
    question: 'subUser.deleteThisInvite',
    clicked: events.SUBUSER_DELETEINVITE_CLICKED,
    no: events.SUBUSER_DELETEINVITE_NO_CLICKED,
    yes: events.MYPROFILE_SUBUSER_DELETED,
  },
  resend: {
    label: 'subUser.resendInviteBtn',
    title: 'subUser.resendInvite',
    question: 'subUser.resendThisInvite',
    clicked: events.SUBUSER_RESEND_CLICKED,
    no: events.SUBUSER_RESEND_NO_CLICKED,
    yes: events.MYPROFILE_SUBUSER_RESEND,
  },
} as const;
type Name = keyof typeof ACTIONS;

const namesFor = ({ statusId }: SubUser): Name[] =>
  same(statusId, consts.INVITATION_SENT) || same(statusId, consts.INVITATION_RESEND)
    ? ['cancel']
    : ['delete', 'resend'];

/** The menu rows of an invitation: each asks for confirmation, sends, and reloads the list on a response. */
export function useInvitationActions({ reload, closeMenu }: { reload: () => void; closeMenu: () => void }) {
  const then = {
    ok({ status, message }: Reply) {
      if (status) showBanner({ title: String(message ?? ''), kind: 'success', autoHide: true });
      else showFailure(message);
      reload();
    },
    failed: whenFailed(reload),
  };
  const requests = {
    cancel: useAnswer(cancelInviteSubuser.type, then),
    delete: useAnswer(deleteInviteSubuser.type, then),
    resend: useAnswer(resendInviteSubuser.type, then),
  };

  const confirm = (name: Name, { invitationId }: SubUser) => {
    const { title, question, clicked, no, yes } = ACTIONS[name];
    const answer = (event: string) => {
      closeMenu();
      trackEventName(event);
    };
    ask(strings(title), strings(question), [
      { text: strings('subUser.noInviteBtn'), style: 'cancel', onPress: () => answer(no) },
      {
        text: strings('subUser.yesInviteBtn'),
        onPress() {
          answer(yes);
          if (invitationId) requests[name].send({ data: { params: { invatationId: invitationId } } });
        },
      },
    ]);
    trackEventName(clicked);
  };

  return {
    busy: Object.values(requests).some(({ busy }) => busy),
    rowsFor: (invitation: SubUser) =>
      namesFor(invitation).map(name => ({
        id: name,
        title: strings(ACTIONS[name].label),
        isDanger: name !== 'resend',
        onPress: () => confirm(name, invitation),
      })),
  };
}
