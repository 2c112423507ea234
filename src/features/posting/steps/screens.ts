import type { ComponentType } from 'react';
import type { StepName } from '#/domain/posting/steps';
import { BasicInfo } from './BasicInfo';
import type { StepProps } from './stepProps';

export const STEP_SCREENS: { [Name in StepName]?: ComponentType<StepProps> } = {
  basic: BasicInfo,
};
