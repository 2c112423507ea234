import type { Page } from '@playwright/test';
import { PP_FILE_UPLOAD_URL } from '../../src/services/endpoints/files';
import {
  ADD_AN_AUCTION,
  ADD_MUHAKATAT_LITE,
  ADD_PROJECT_LITE,
} from '../../src/services/endpoints/shortForms';
import { events } from '../../src/services/names/events';
import { recorded } from '../support/door';
import { addFiles, pdf, photo } from '../support/files';
import { holdBack, pressBack } from '../support/moments';
import { openAt } from '../support/openAt';
import { type BackEnd, expect, signedIn, test } from '../support/test';

async function openForm(page: Page, backEnd: BackEnd, route: string) {
  await signedIn(page, backEnd, '500000007');
  await openAt(page, route, undefined, 'ar');
}

async function choosePlace(page: Page) {
  await page.getByRole('button', { name: /^المدينة/ }).click();
  await page.getByRole('dialog').getByText('الرياض', { exact: true }).first().click();
  await page.getByRole('button', { name: /^الحي/ }).click();
  await page.getByRole('dialog').getByRole('searchbox').fill('الملقا');
  await page.getByRole('dialog').getByText('الملقا').click();
  await expect(page.getByRole('dialog')).toBeHidden();
}

test.slow();

test('a developer offers a project for rent, in Arabic', async ({ page, backEnd }) => {
  await openForm(page, backEnd, 'PostProjectLite');

  const name = page.getByLabel('اسم المشروع بالعربية');
  const units = page.getByLabel('عدد الوحدات');
  const submit = page.getByRole('button', { name: 'إرسال الطلب' });
  const addPdf = (file: string, megabytes?: number) =>
    addFiles(page, /^إضافة صور أو ملفات/, 'اختيار ملف PDF', [pdf(file, megabytes)]);

  await name.fill('أبراج النخيل');
  await submit.click();
  await expect(page.getByText('هذا الحقل مطلوب').first()).toBeInViewport();

  await page.getByRole('radio', { name: 'للإيجار', exact: true }).click();
  await page.getByRole('radio', { name: 'سكني' }).click();
  await choosePlace(page);
  await units.pressSequentially('٠');
  await expect(units).toHaveValue('');
  await units.pressSequentially('١٢٠');
  await expect(units).toHaveValue('120');

  await addPdf('large.pdf', 6);
  await expect(page.getByText(/عن 5 ميجابايت\slarge\.pdf/)).toBeVisible();
  expect(await backEnd.requests(PP_FILE_UPLOAD_URL)).toEqual([]);

  // A camera's photo may be larger, and what was wrong before is forgotten.
  const shot = {
    name: 'shot.jpg',
    mimeType: 'image/jpeg',
    buffer: Buffer.concat([(await photo(1)).buffer], 8e6),
  };
  await addFiles(page, /^إضافة صور أو ملفات/, 'التقاط صورة', [shot]);
  await expect(page.getByText(/عن 5 ميجابايت/)).toBeHidden();
  await page.getByRole('button', { name: /^حذف.*shot/ }).click();
  await expect(page.getByText(/^shot/)).toBeHidden();

  await addPdf('draft.pdf');
  await page.getByRole('button', { name: /^draft-/ }).click();
  const viewer = page.getByTestId('uploadedFile');
  await expect(viewer.locator('canvas').first()).toBeVisible();
  await viewer.getByRole('button', { name: 'حذف' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'حذف' }).click();
  await expect(viewer).toBeHidden();
  await expect(page.getByText(/^draft-/)).toBeHidden();

  // A document whose upload failed is sent again by the submit, which stops while that fails too.
  await backEnd.fault(PP_FILE_UPLOAD_URL, { status: 500, body: { status: false, message: 'الخادم مشغول' } });
  await addPdf('كتيب.pdf', 1);
  await expect(page.getByText('لم يُرفع')).toBeVisible();
  await submit.click();
  await expect
    .poll(async () => (await backEnd.requests(PP_FILE_UPLOAD_URL)).map(({ status }) => status))
    .toEqual([200, 200, 500, 500]);
  await expect(page.getByText('الخادم مشغول').first()).toBeVisible();
  await backEnd.mend();
  await submit.click();

  await expect(page.getByText('رقم طلبك 70001')).toBeVisible();
  expect(await backEnd.bodies(ADD_PROJECT_LITE)).toMatchObject([
    {
      titleAr: 'أبراج النخيل',
      listingTypeId: '4',
      mainTypeId: '2',
      totalUnit: '120',
      minPrice: 0,
      maxPrice: 100_001,
      multimedia: { all: [expect.stringMatching(/^كتيب-\w+\.pdf$/)], videoLink: [''] },
    },
  ]);

  expect(await recorded(page, events.PROJECT_SUCCESSFULLY_POSTED)).toMatchObject([
    { params: { Product_name: 'Project', City: 'الرياض', Photos_uploaded: true, youtube: false } },
  ]);

  await page.getByRole('button', { name: 'إضافة مشروع آخر' }).click();
  await expect(name).toHaveValue('');
  await name.fill('مشروع آخر');
  await expect(page.getByText(/^كتيب/)).toBeHidden();
  await expect(submit).toBeVisible();
});

test('an auction asks for the kind again after a new category, and keeps its values when refused', async ({
  page,
  backEnd,
}) => {
  await openForm(page, backEnd, 'AddAnAuction');
  const price = page.getByLabel('سعر البيع المتوقع');
  const submit = page.getByRole('button', { name: 'إرسال الطلب' });
  await choosePlace(page);
  await price.pressSequentially('١٥٠٠٠٠٠');
  await page.getByRole('radio', { name: 'سكني', exact: true }).click();
  await page.getByRole('radio', { name: 'فيلا' }).click();
  await page.getByRole('radio', { name: 'تجاري', exact: true }).click();
  await submit.click();
  await expect(page.getByText('يرجى اختيار أحد الخيارات')).toBeVisible();

  await page.getByRole('radio', { name: 'مستودع' }).click();
  // The category that is chosen already changes nothing.
  await page.getByRole('radio', { name: 'تجاري', exact: true }).click();
  await backEnd.fault(ADD_AN_AUCTION, { body: { status: false, message: 'الطلب مرفوض' }, times: 1 });
  await submit.click();
  await expect(page.getByText('الطلب مرفوض')).toBeVisible();
  await expect(price).toHaveValue('1,500,000');

  // One whose answer is lost has arrived: nobody sends another unasked.
  await backEnd.fault(ADD_AN_AUCTION, { lost: true, times: 1 });
  await submit.click();
  await expect(page.getByText(/^لم يصل تأكيد بعد/)).toBeVisible();
  await submit.click();
  const again = page.getByRole('dialog', { name: 'الإرسال مرة أخرى؟' });
  await again.getByRole('button', { name: 'إلغاء' }).click();
  await expect(again).toHaveCount(0);
  expect(await backEnd.steer('GET', 'short-forms')).toHaveLength(1);
  await submit.click();
  await again.getByRole('button', { name: 'إرسال مرة أخرى' }).click();
  await page.getByRole('button', { name: 'عرض حسابي' }).click();
  await expect(page.getByRole('tab', { name: 'المزيد', selected: true })).toBeVisible();
  const body = { mainTypeId: '1', expectedSalePrice: '1500000' };
  expect(await backEnd.steer('GET', 'short-forms')).toMatchObject([{ body }, { body }]);
});

test('a master plan is sent once its name is valid, without a listing type', async ({ page, backEnd }) => {
  await openForm(page, backEnd, 'PostMuhakatatLite');
  const name = page.getByLabel('اسم المخطط بالعربية');
  const submit = page.getByRole('button', { name: 'إرسال الطلب' });
  await name.fill('2');
  await page.getByRole('radio', { name: 'متعدد الاستخدامات' }).click();
  await choosePlace(page);
  await page.getByLabel('عدد القطع').pressSequentially('٣٤٠');
  await page.getByLabel('فيديو من يوتيوب').fill('https://youtu.be/tour1');
  await submit.click();
  await expect(name).toBeFocused();
  await name.fill('الواحة-2');
  const letGo = await holdBack(page, ADD_MUHAKATAT_LITE);
  await submit.click();
  // Back would leave somebody without a word on what they have sent.
  await page.getByTestId('loader').waitFor();
  await pressBack(page);
  letGo();

  await expect(page.getByText('رقم طلبك 70001')).toBeVisible();
  expect(await backEnd.bodies(ADD_MUHAKATAT_LITE)).toMatchObject([
    {
      titleAr: 'الواحة-2',
      mainTypeId: '64',
      totalPlots: '340',
      minPrice: 0,
      maxPrice: 10_000_001,
      multimedia: { all: [], videoLink: ['https://youtu.be/tour1'] },
    },
  ]);
  expect(await recorded(page, events.MUHAKATAT_SUCCESSFULLY_POSTED)).toMatchObject([
    { params: { Product_name: 'Muhakatat', City: 'الرياض', Photos_uploaded: false, youtube: true } },
  ]);
});
