import type { Id } from '#/domain/listing/listingRecord';
import type { BasicSection, LocationSection } from '#/domain/posting/sections';
import type { Step, StepName, StepsKind } from '#/domain/posting/steps';

/** What the form gives each step. A step that stands outside the form, as the title deed can, needs only `propertyId`. */
export type StepProps = {
  /** The listing's id; empty until the basics of a new listing are saved. */
  propertyId: Id;
  /** Tells the form the id of the draft that a save has created. */
  onCreated?: (id: Id) => void;
  goNext?: () => void;
  goback?: () => void;
  /** The user jumped back to this step from the list of steps. */
  isEditModeOn?: boolean;
  activeStep?: number;
  totalSteps?: readonly Step[];
  /** The city in which the listing was placed last, and its point there once that is saved in another. */
  placed?: BasicSection & LocationSection;
  onPlaced?: (placed: BasicSection & LocationSection) => void;
  /** Sale or rent, as it was chosen after a price had been saved: it waits for a price of its own. */
  newPurpose?: Id;
  onNewPurpose?: (purpose?: Id) => void;
  setPPStepsType?: (kind: StepsKind, hideAmenities?: boolean) => void;
  hideAmenities?: boolean;
  isPropVerified?: boolean;
  onPropVerifiedChange?: (isVerified: boolean) => void;
  /**
   * The steps with changes that are lost if the form closes now. Drafts keep theirs, but for a title deed and for photos
   * that have not arrived.
   */
  unsaved?: Set<StepName>;
  freshProperty?: boolean;
  draftProperty?: boolean;
  /** The listing has been handed in before, and was not rejected when the form opened. */
  isOnlyEdited?: boolean;
};
