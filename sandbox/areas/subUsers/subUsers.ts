import {
  ADD_UPDATE_SUBUSER_URL,
  CANCEL_INVITATION,
  DELETE_INVITATION,
  DELETE_SUB_USER_URL,
  GET_SUB_USER_LIST_URL,
  INVITE_SUB_USER_URL,
  RESEND_INVITATION,
} from '#/services/endpoints/subUsers';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type Ask, ok, refuse, route, Stop } from '../../server/route';
import { ownSession, REFUSED } from '../session/accounts';
import { type Member, memberOf, namedIn, teamOf } from './team';

const { INVITATION_APPROVED, INVITATION_SENT, INVITATION_RESEND, INVITATION_REJECTED } = consts;
type Words = [en: string, ar: string];

const STATUS: Record<number, Words> = {
  [INVITATION_APPROVED]: ['Active', 'نشط'],
  [INVITATION_SENT]: ['Invited', 'أُرسلت الدعوة'],
  [INVITATION_RESEND]: ['Invited again', 'أُعيد إرسال الدعوة'],
  [INVITATION_REJECTED]: ['Invitation declined', 'رُفضت الدعوة'],
};
const GONE: Words = ['This entry has changed. Reload the list.', 'تغيّر هذا السجل. يرجى إعادة تحميل القائمة.'];

const ownTeam = (ask: Pick<Ask, 'state' | 'headers' | 'say'>) => teamOf(ask.state, ownSession(ask).account);
const remove = (member: Member, team: Member[]) => team.splice(team.indexOf(member), 1);

/** An action on the entry that the path names. It is refused if the entry has none of these statuses. */
const action = (
  path: string,
  key: 'id' | 'invitationId',
  statuses: number[],
  change: (member: Member, team: Member[]) => unknown,
  done: Words,
) =>
  route('POST', `${path}:id`, ask => {
    const team = ownTeam(ask);
    const member = team.find(each => same(each[key], ask.params.id) && statuses.includes(each.statusId));
    if (!member) return refuse(ask.say(...GONE));
    change(member, team);
    return ok(undefined, ask.say(...done));
  });

export const subUsers = [
  route<{ page: number; pageSize: string; keyword: string }>('POST', GET_SUB_USER_LIST_URL, ask => {
    const { page = 0, pageSize = '10', keyword = '' } = ask.body;
    const size = Number(pageSize);
    const rows = ownTeam(ask)
      .map(member => namedIn(ask.language, member))
      .filter(({ fullName }) => fullName.toLowerCase().includes(keyword.toLowerCase()))
      .slice(page * size, (page + 1) * size)
      .map(member => ({ ...member, status: ask.say(...(STATUS[member.statusId] ?? ['', ''])) }));
    return ok({ rows });
  }),

  route<Pick<Member, 'phoneNumber' | 'phoneNumberCountryCode'> & { name: string }>(
    'POST',
    INVITE_SUB_USER_URL,
    ask => {
      const { name = '', phoneNumber = '', phoneNumberCountryCode = '' } = ask.body;
      const team = ownTeam(ask);
      if (!name || !phoneNumber || [REFUSED, ownSession(ask).account.phoneNumber].includes(phoneNumber))
        return refuse(ask.say('This number cannot be invited.', 'لا يمكن دعوة هذا الرقم.'));
      if (team.some(member => member.phoneNumber === phoneNumber))
        return refuse(ask.say('This number is on your list already.', 'هذا الرقم موجود في قائمتك.'));
      const own = { phoneNumber, phoneNumberCountryCode, statusId: INVITATION_SENT };
      team.unshift(memberOf(ask.state.nextMemberId++, name, own));
      return ok(undefined, ask.say('The invitation is sent.', 'أُرسلت الدعوة.'));
    },
  ),

  route<Member>('POST', ADD_UPDATE_SUBUSER_URL, ask => {
    const { id, fullName, phoneNumber, phoneNumberCountryCode } = ask.body;
    const member = ownTeam(ask).find(each => same(each.id, id));
    if (!member || !fullName) return refuse(ask.say(...GONE));
    Object.assign(member, { fullName, arabicName: undefined, phoneNumber, phoneNumberCountryCode });
    return ok({ id: member.id }, ask.say('Saved.', 'تم الحفظ.'));
  }),

  action(DELETE_SUB_USER_URL, 'id', [INVITATION_APPROVED], remove, ['Deleted.', 'تم الحذف.']),
  action(CANCEL_INVITATION, 'invitationId', [INVITATION_SENT, INVITATION_RESEND], remove, [
    'The invitation is cancelled.',
    'أُلغيت الدعوة.',
  ]),
  action(DELETE_INVITATION, 'invitationId', [INVITATION_REJECTED], remove, [
    'The invitation is deleted.',
    'حُذفت الدعوة.',
  ]),
  action(
    RESEND_INVITATION,
    'invitationId',
    [INVITATION_REJECTED],
    member => Object.assign(member, { statusId: INVITATION_RESEND }),
    ['The invitation is sent again.', 'أُعيد إرسال الدعوة.'],
  ),

  route<{ phoneNumber: string; reject: boolean }>('POST', '/sandbox/invitation', ({ state, body }) => {
    const isOpen = ({ statusId }: Member) => statusId === INVITATION_SENT || statusId === INVITATION_RESEND;
    const member = [...state.teams.values()]
      .flat()
      .find(each => isOpen(each) && same(each.phoneNumber, body.phoneNumber));
    if (!member) throw new Stop(404, 'Nobody has invited this number.');
    member.statusId = body.reject ? INVITATION_REJECTED : INVITATION_APPROVED;
    return {};
  }),
];
