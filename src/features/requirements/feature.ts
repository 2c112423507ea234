import { shareYourRequirementReducer } from './state/places';

export const requirements = {
  slices: { shareYourRequirementReducer },
  watchers: [],
};
