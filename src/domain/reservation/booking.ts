import type { Fact, Id } from '#/domain/listing/listingRecord';
import type { Amount } from '#/domain/money/money';
import type { WalletTransaction } from '#/domain/money/movements';

export type BookingItem = {
  id: Id;
  /** The booked plot or unit, and its plan or project. */
  propertyId: Id;
  parentId: Id;
  parentName?: string;
  plotReference?: Id;
  currentStatusId?: Id;
  currentStatus?: string;
  attributes?: readonly Fact[];
  propertyInfo?: { title?: string; salePrice?: Amount; description?: string; tags?: readonly string[] };
};

export type BookingTransactionDetail = {
  /** Newest first. */
  transactions?: readonly WalletTransaction[];
  basicDetails?: { parentId?: Id; unitId?: Id; plotReference?: Id };
  cardDetail?: { issuer_bank?: string; cardTypeUrl?: string; last_four_digits?: string };
};

/** The texts of a booking's chips: its status takes the place of the first tag. */
export function bookingTags({ currentStatus, propertyInfo }: BookingItem) {
  const tags = propertyInfo?.tags ?? [];
  return currentStatus ? [currentStatus, ...tags.slice(1)] : tags;
}
