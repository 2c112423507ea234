import type { Id } from '#/domain/listing/listingRecord';
import { REPORT_LIST_URL, REPORT_SUBMIT_URL } from '#/services/endpoints/detail';
import { COMPOUND_REPORT_PROJECT_URL, COMPOUND_REPORT_REASON_URL } from '#/services/endpoints/projects';
import { ok, refuse, route } from '../../server/route';

type Report = { phone: string; propertyId: Id; projectId: Id; reasons: Id[] };

export const startReports = () => ({ reports: [] as Partial<Report>[] });
declare module '../../server/route' {
  interface State extends ReturnType<typeof startReports> {}
}

const REASONS = [
  ['No longer available', 'العقار لم يعد متاحًا'],
  ['Wrong price', 'السعر غير صحيح'],
  ['Wrong location', 'الموقع غير صحيح'],
  ['Misleading photos', 'الصور مضللة'],
  ['The advertiser does not answer', 'المعلن لا يرد'],
  ['Suspected fraud', 'اشتباه في احتيال'],
] as const;
const USER_TYPES = [
  ['Buyer or tenant', 'مشترٍ أو مستأجر'],
  ['Owner', 'مالك'],
  ['Broker', 'وسيط'],
] as const;

const reportRoutes = (reasonsPath: string, submitPath: string, field: 'propertyId' | 'projectId') => [
  route('GET', reasonsPath, ({ say }) =>
    ok({
      reportReasons: REASONS.map(([en, ar]) => ({ name: say(en, ar) })),
      userTypes: USER_TYPES.map(([en, ar], at) => ({ id: at + 1, name: say(en, ar) })),
    }),
  ),

  route<Report>('POST', submitPath, ({ state, body, say }) => {
    if (!body.reasons?.length || !state.world.find(body[field] ?? ''))
      return refuse(say('Name a listing and a reason.', 'يرجى تحديد الإعلان وسبب البلاغ.'));
    if (state.reports.some(report => report.phone === body.phone && report[field] === body[field]))
      return refuse(
        say('You have already reported this listing.', 'سبق الإبلاغ عن هذا الإعلان من هذا الرقم.'),
      );
    state.reports.push(body);
    return ok();
  }),
];

export const reports = [
  ...reportRoutes(REPORT_LIST_URL, REPORT_SUBMIT_URL, 'propertyId'),
  ...reportRoutes(COMPOUND_REPORT_REASON_URL, COMPOUND_REPORT_PROJECT_URL, 'projectId'),
];
