import { consts } from '#/services/names/consts';
import type { State } from '../../server/route';
import type { Account } from '../session/accounts';

/** A sub-user of an account, or somebody invited to become one. */
export interface Member {
  id: number;
  fullName: string;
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
        memberOf(6, 'Sultan Fahad Turki Alshehri', { phoneNumber: '500000006' }),
        ...GIVEN.map((name, index) =>
          memberOf(
            101 + index,
            `${name} ${FAMILY[index % FAMILY.length]}`,
            name === 'Sara' ? { phoneNumberCountryCode: '971' } : {},
          ),
        ),
      ],
    ],
    [
      DEVELOPER,
      [
        memberOf(201, 'Tariq Alamri'),
        memberOf(202, 'Nada Alyami'),
        memberOf(203, 'Badr Alrashid', { statusId: consts.INVITATION_SENT }),
        memberOf(204, 'Maha Aljuhani', { statusId: consts.INVITATION_RESEND }),
        memberOf(205, 'Rakan Albalawi', { statusId: consts.INVITATION_REJECTED }),
      ],
    ],
  ]),
  nextMemberId: 301,
});
declare module '../../server/route' {
  interface State extends ReturnType<typeof startTeams> {}
}

/** An account's sub-users and invitations, newest invitation first; changing the list changes the store. */
export function teamOf({ teams }: Pick<State, 'teams'>, { id }: Pick<Account, 'id'>) {
  const team = teams.get(id) ?? [];
  teams.set(id, team);
  return team;
}

/** Those who accepted their invitation: listings can be assigned to them. */
export const subUsersOf = (state: Pick<State, 'teams'>, account: Pick<Account, 'id'>) =>
  teamOf(state, account).filter(({ statusId }) => statusId === consts.INVITATION_APPROVED);
