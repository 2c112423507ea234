import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { RaduzInvoiceGenerated } from './screens/RaduzInvoiceGenerated';

export const walletPages = screenTable({
  [routes.RADUZ_INVOICE_GENERATED]: () => RaduzInvoiceGenerated,
});
