import type { Id } from '#/domain/listing/listingRecord';
import type { StepName } from '#/domain/posting/steps';
import { type AppState, dataAction } from '#/state/actions';
import { slice } from '#/state/slice';

type Of = { propertyId: Id; name: StepName };
type Typed = {
  values: object;
  /** The earlier answer that the step builds on. With another one it begins anew. */
  basis?: Id;
  /** When something was last typed. */
  at?: number;
  /** It differs from what the step opened with. */
  isChanged?: boolean;
};

declare module '#/state/actions' {
  interface AppActions {
    /** Something was typed into a step of a draft; without `typed` nothing is left of it. */
    STEP_TYPED: { data: Of & { typed?: Typed } };
  }
  interface AppState {
    typedStepsReducer: { typed: Record<string, Typed | undefined> };
  }
}

const keyOf = ({ propertyId, name }: Of) => `${propertyId} ${name}`;

/** What has been typed into the steps of drafts and is not saved with them. It outlasts the form and the app. */
export const typedStepsReducer = slice(
  { typed: {} } as AppState['typedStepsReducer'],
  {
    STEP_TYPED({ data }, { typed }) {
      const { [keyOf(data)]: held, ...others } = typed;
      if (data.typed) return { typed: { ...others, [keyOf(data)]: data.typed } };
      return held && { typed: others };
    },
  },
  { unfinished: ['typed'] },
);

export const keepTyped = dataAction('STEP_TYPED');
export const typedIn = ({ typedStepsReducer }: AppState, of: Of) => typedStepsReducer.typed[keyOf(of)];
