import type { ComponentType } from 'react';
import type { StepName } from '#/domain/posting/steps';
import { AmenitiesDescriptionStep } from './amenities/AmenitiesDescriptionStep';
import { BasicInfo } from './BasicInfo';
import { DetailsPriceStep } from './details/DetailsPriceStep';
import { FeaturesStep } from './features/FeaturesStep';
import { PropertyLocation } from './location/PropertyLocation';
import { PropertyMedia } from './media/PropertyMedia';
import type { StepProps } from './stepProps';
import { PropertyVerification } from './verification/PropertyVerification';

/** From first to last. */
export const STEP_SCREENS: Record<StepName, ComponentType<StepProps>> = {
  basic: BasicInfo,
  location: PropertyLocation,
  details: DetailsPriceStep,
  features: FeaturesStep,
  amenities: AmenitiesDescriptionStep,
  verification: PropertyVerification,
  media: PropertyMedia,
};
