import { readAnswer } from './nulls';

const body = {
  count: 0,
  bidStartingPrice: '440.50',
  phone: '500000001',
  title: '',
  files: { images: null },
  rows: [null, { labels: null }],
};

test.each([
  [false, [{ labels: undefined }]],
  [true, [null, { labels: undefined }]],
])('null fields become undefined at any depth; keeping gaps in lists: %p', (keepGaps, rows) => {
  expect(readAnswer(body, keepGaps)).toStrictEqual({
    count: 0,
    bidStartingPrice: 440.5,
    phone: '500000001',
    title: '',
    files: { images: undefined },
    rows,
  });
});
