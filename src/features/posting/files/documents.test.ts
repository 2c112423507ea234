import { isFilePdf } from '#/domain/files/limits';
import type { PickedFile } from '#/platform/phoneTypes';
import { setI18nConfig } from '#/services/texts';
import { checkPDFValidation, documentsOf } from './documents';
import { listingPhotos } from './listingPhotos';
import { pickFailureText } from './photos';

beforeAll(() => setI18nConfig('en'));

const file = (name: string, megabytes = 1, more = {}) =>
  ({ name, uri: `file:///${name}`, type: '', size: megabytes * 2 ** 20, ...more }) as PickedFile;
const unnamed = (uri: string) => file('', 1, { uri });
const names = (files: PickedFile[]) => files.map(({ name }) => name).join(' ');
const TWO_HELD = [file('x.pdf'), file('y.pdf')];

test.each([
  [
    'sizes count in whole megabytes',
    [file('a.pdf', 19.4), file('b.pdf', 19.6)],
    [],
    true,
    'a.pdf',
    /20 MB\nb\.pdf$/,
  ],
  ['a gigabyte is too large', [file('a.pdf', 2048)], [], true, '', /20 MB/],
  ['some are no PDF', [file('a.PDF'), file('b.docx')], [], true, 'a.PDF', /^Some.*\nb\.docx$/],
  ['none is a PDF', [file('b.docx')], [], false, '', /PDF files only/],
  ['the file is listed already', [file('x.pdf')], TWO_HELD, false, '', /up to 3/],
  ['the list would overflow', [file('a.pdf'), file('b.pdf')], TWO_HELD, true, 'a.pdf b.pdf', /up to 3/],
  ['files have no name', ['1.pdf', '2.pdf', '3.pdf'].map(unnamed), [], true, 'pdf_1 pdf_1 pdf_2', /^$/],
])('a pick of documents: %s', (_, pick, held, isRightPDf, taken, error) => {
  const checked = checkPDFValidation(pick, held);
  expect([checked.isRightPDf, names(checked.data)]).toEqual([isRightPDf, taken]);
  expect(checked.error).toMatch(error);
});

test('photos picked as documents are cut to the limit and named', () => {
  const four = documentsOf([file('a.png'), unnamed('1.jpg'), file('c.gif'), file('d.jpg')]);
  expect(four).toMatchObject({ error: null, hasUnSupportedFile: true, unsupported: ['c.gif'] });
  expect(four.data).toMatchObject([{ name: 'a.png', type: 'image/jpeg' }, { name: 'image_1.jpg' }]);
  expect(names(documentsOf(unnamed('camera.jpg'), TWO_HELD).data)).toBe('image_3.jpg');
  expect([isFilePdf('A.PDF'), isFilePdf('pdf.jpg'), isFilePdf()]).toEqual([true, false, false]);
});

test('listing photos are named by their place in the pick', () => {
  expect(names(listingPhotos([file('a.jpg'), file('b.gif'), file('c.png')]).photos)).toBe(
    'image0.jpg image2.png',
  );
  expect(names(listingPhotos([file('a.jpg')]).photos)).toBe('image.jpg');
});

test.each([
  ['too large', [file('a.jpg', 12), file('b.jpg', 12), file('c.jpg', 21)], 0, /20 MB\nc\.jpg$/],
  ['of the wrong kind', [file('a.gif')], 0, /JPG or PNG\na\.gif$/],
  ['too many', [file('a.jpg'), file('b.jpg')], 19, /up to 20 photos/],
])('listing photos that are %s are refused', (_, pick, held, text) => {
  expect.assertions(1);
  try {
    listingPhotos(pick, held);
  } catch (failure) {
    expect(pickFailureText(failure, 20)).toMatch(text);
  }
});
