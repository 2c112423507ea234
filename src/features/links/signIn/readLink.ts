import { consts } from '#/services/names/consts';

/** The listing that a sign-in link comes back to. */
export type Linked = {
  /** A unit or a plot stands here itself, not its project or plan. */
  id: number;
  /** 95 a property, 96 a project, 97 a master plan. */
  type: number;
  /** The number of the page where the contact began. */
  page: number;
  address: string;
};

/** The pages of units and plots: the link's address tells the project or plan that is shown in their place. */
export const PARENTS: Record<number, { type: number; id: string }> = {
  923: { type: consts.PROJECT_SRP, id: 'projectId' },
  927: { type: consts.MASTERPLAN_SRP, id: 'masterplanId' },
};

/** The query of a link. Its values are not decoded, and end at a second "=". */
function getKeyParams(url: string): Record<string, string> {
  const [, query = ''] = /\?(.*)/s.exec(url) ?? [];
  return Object.fromEntries(
    query.split('&').map(pair => {
      const [name = '', value = ''] = pair.split('=');
      return [name, value];
    }),
  );
}

/** The one-time token of a sign-in link, and its listing when the link names one in full. */
export function readSignInLink(url: string): { token: string; listing?: Linked } {
  const { auth_token: token = '', entId, entType, srcPage, redi_url, plotId = '' } = getKeyParams(url);
  const [id, type, page] = [Number(entId), Number(entType), Number(srcPage)];
  if (!id || !type || !page || !redi_url) return { token };
  const address = page === 927 ? `${redi_url}&plotId=${plotId}` : redi_url;
  return { token, listing: { id, type, page, address } };
}
