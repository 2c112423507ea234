import { rentalContracts, rentalContractsSaga } from './state/rentalContracts';

export const auctionHelp = { slices: { rentalContracts }, watchers: [rentalContractsSaga] };
