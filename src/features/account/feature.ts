import { lastViewReducer } from './state/view';

export const account = {
  slices: { userInfoReducer: lastViewReducer },
};
