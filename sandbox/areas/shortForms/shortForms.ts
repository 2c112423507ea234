import { ADD_AN_AUCTION, ADD_MUHAKATAT_LITE, ADD_PROJECT_LITE } from '#/services/endpoints/shortForms';
import { ok, refuse, route } from '../../server/route';
import { ownSession } from '../session/accounts';

type Body = Record<string, unknown> & { multimedia: { all?: string[] } };
type ShortRequest = { id: number; path: string; body: Partial<Body> };

declare module '../../server/route' {
  interface State {
    shortRequests: ShortRequest[];
  }
}

export const startShortForms = () => ({ shortRequests: [] as ShortRequest[] });

const FIRST_ID = 70_001;

/** The fields that each form must send besides type and city. */
const NEEDED = {
  [ADD_AN_AUCTION]: ['propertyTypeId', 'expectedSalePrice'],
  [ADD_PROJECT_LITE]: ['titleAr', 'listingTypeId', 'totalUnit'],
  [ADD_MUHAKATAT_LITE]: ['titleAr', 'totalPlots'],
};

export const shortForms = [
  ...Object.entries(NEEDED).map(([path, needed]) =>
    route<Body>('POST', path, ask => {
      ownSession(ask);
      const { state, body, say } = ask;
      if (['mainTypeId', 'cityId', ...needed].some(name => !body[name]))
        return refuse(say('The request is incomplete.', 'بيانات الطلب غير مكتملة.'));
      if (body.multimedia?.all?.some(name => !state.uploads.has(name)))
        return refuse(say('A file has not been uploaded.', 'لم يُرفع أحد الملفات.'));
      if (
        body.titleAr &&
        state.shortRequests.some(held => held.path === path && held.body.titleAr === body.titleAr)
      )
        return refuse(say('A request with this name exists already.', 'يوجد طلب سابق بهذا الاسم.'));
      const id = FIRST_ID + state.shortRequests.length;
      state.shortRequests.push({ id, path, body });
      return ok({ id });
    }),
  ),

  route('GET', '/sandbox/short-forms', ({ state }) => state.shortRequests),
];
