import { consts } from '#/services/names/consts';
import type { Ask, State } from '../../server/route';
import type { Account } from '../session/accounts';

/** A sub-user of an account, or somebody invited to become one. */
export interface Member {
  id: number;
  fullName: string;
  arabicName?: string;
  phoneNumberCountryCode: string;
  phoneNumber: string;
  /** One of the four `INVITATION_*` values. */
  statusId: number;
  invitationId: number;
}

const BROKER = 4;
const DEVELOPER = 7;
const GIVEN =
  `Abdullah Sara Turki Lama Nawaf Huda Bandar Dana Majed Rana Yousef Abeer Saud Hind Ziyad Ghada Mishal
  Jana Waleed Shahad Hamad Amal`.split(/\s+/);
const FAMILY = ['Alzahrani', 'Almutairi', 'Alghamdi', 'Alanazi', 'Alsubaie'];
const ARABIC_GIVEN = `عبدالله سارة تركي لمى نواف هدى بندر دانة ماجد رنا يوسف عبير سعود هند زياد غادة مشعل
  جنى وليد شهد حمد أمل`.split(/\s+/);
const ARABIC_FAMILY = ['الزهراني', 'المطيري', 'الغامدي', 'العنزي', 'السبيعي'];

export const memberOf = (id: number, fullName: string, own: Partial<Member> = {}): Member => ({
  id,
  fullName,
  phoneNumberCountryCode: consts.COUNTRY_CODE,
  phoneNumber: String(550_000_000 + id),
  statusId: consts.INVITATION_APPROVED,
  invitationId: 9000 + id,
  ...own,
});

/** The broker has 23 sub-users, one of them abroad; the developer has two, and an invitation of each kind. */
export const startTeams = () => ({
  teams: new Map<Account['id'], Member[]>([
    [
      BROKER,
      [
        memberOf(6, 'Sultan Fahad Turki Alshehri', {
          phoneNumber: '500000006',
          arabicName: 'سلطان فهد تركي الشهري',
        }),
        ...GIVEN.map((name, index) =>
          memberOf(101 + index, `${name} ${FAMILY[index % FAMILY.length]}`, {
            arabicName: `${ARABIC_GIVEN[index]} ${ARABIC_FAMILY[index % FAMILY.length]}`,
            ...(name === 'Sara' && { phoneNumberCountryCode: '971' }),
          }),
        ),
      ],
    ],
    [
      DEVELOPER,
      [
        memberOf(201, 'Tariq Alamri', { arabicName: 'طارق العمري' }),
        memberOf(202, 'Nada Alyami', { arabicName: 'ندى اليامي' }),
        memberOf(203, 'Badr Alrashid', { arabicName: 'بدر الراشد', statusId: consts.INVITATION_SENT }),
        memberOf(204, 'Maha Aljuhani', { arabicName: 'مها الجهني', statusId: consts.INVITATION_RESEND }),
        memberOf(205, 'Rakan Albalawi', { arabicName: 'راكان البلوي', statusId: consts.INVITATION_REJECTED }),
      ],
    ],
  ]),
  nextMemberId: 301,
});
declare module '../../server/route' {
  interface State extends ReturnType<typeof startTeams> {}
}

export const namedIn = (language: Ask['language'], { arabicName, ...member }: Member): Member => ({
  ...member,
  fullName: (language === 'ar' && arabicName) || member.fullName,
});

/** An account's sub-users and invitations, newest invitation first; changing the list changes the store. */
export function teamOf({ teams }: Pick<State, 'teams'>, { id }: Pick<Account, 'id'>) {
  const team = teams.get(id) ?? [];
  teams.set(id, team);
  return team;
}

/** The members who have accepted their invitation. Listings can be assigned to them. */
export const subUsersOf = (state: Pick<State, 'teams'>, account: Pick<Account, 'id'>) =>
  teamOf(state, account).filter(({ statusId }) => statusId === consts.INVITATION_APPROVED);

/** The company for which a sub-user acts, and their entry there; undefined for everybody else. */
export function seatOf(state: State, { phoneNumber }: Account) {
  for (const company of state.accounts) {
    const member = subUsersOf(state, company).find(each => each.phoneNumber === phoneNumber);
    if (member) return { company, member };
  }
}
