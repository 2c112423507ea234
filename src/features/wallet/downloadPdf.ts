import { saveAndTell } from '#/features/gallery/files';

/** Saves an invoice with its extension, or without one a brochure. */
export const downloadPdf = (address: string, extension?: string) =>
  saveAndTell(address, extension ? `invoice.${extension}` : 'brochurePlan.pdf', 'EWallet.invoiceDownladed');
