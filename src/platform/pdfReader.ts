import { getDocument } from 'pdfjs-dist';
// @ts-expect-error it has no types, and only the library uses it
import * as worker from 'pdfjs-dist/build/pdf.worker.mjs';

/** Opens a document in the browser. This is the only module that imports the PDF library's code. */
export function readPdf(address: string) {
  Object.assign(globalThis, { pdfjsWorker: worker });
  // Arabic letters come out right only when they are drawn as shapes.
  return getDocument({ url: address, disableFontFace: true, verbosity: 0 }).promise;
}
