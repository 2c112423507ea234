import type { Reducer } from './slice';

declare module './actions' {
  interface AppActions {
    /** The first page about a subject opens, and the last one has closed. */
    SUBJECT_OPENED: { subject: string };
    SUBJECT_CLOSED: { subject: string };
  }
}

/** From which subject's pages an action comes. No field of the action: its sender knows it by its identity. */
const senders = new WeakMap<object, string | undefined>();
export const subjectOf = (action: object) => senders.get(action);

/** The action as sent from the pages of this subject; one that others have sent already is copied. */
export function sentFrom<Action extends object>(action: Action, subject?: string): Action {
  const sent = senders.has(action) && senders.get(action) !== subject ? { ...action } : action;
  senders.set(sent, subject);
  return sent;
}

/** The end of a session concerns all pages. */
const FOR_ALL = ['RESET_USER_DATA', 'FORGET_UNFINISHED'];

type Fields = Record<string, unknown>;
type Held = Fields & { subjects?: { [subject: string]: Fields } };
type Action = { type: string; payload?: unknown };

const isAlike = (a: Fields, b: Fields) => {
  const [names, others] = [Object.keys(a), Object.keys(b)];
  return names.length === others.length && names.every(name => a[name] === b[name]);
};

/**
 * Keeps the `perSubject` fields of a slice once for each subject. Those beside `subjects` are for pages without one, and for
 * whatever lies outside all pages.
 */
export function withSubjects(reducer: Reducer<Fields>, onOwnChange: (action: Action) => void) {
  const { perSubject } = reducer;
  const own = (state: Fields) =>
    Array.isArray(perSubject) ? Object.fromEntries(perSubject.map(field => [field, state[field]])) : state;
  const shared = ({ subjects: _, ...state }: Held): Fields => (Array.isArray(perSubject) ? state : {});
  const start = own(reducer());
  const views = new Map<string, Fields>();

  /** The slice as the pages of a subject see it: the same object until it changes for them. */
  function viewOf(state: Held, subject: string) {
    const held = state.subjects?.[subject];
    if (perSubject === true) return held ?? start;
    const [before, view] = [views.get(subject), { ...shared(state), ...(held ?? start) }];
    if (before && isAlike(before, view)) return before;
    if (held) views.set(subject, view);
    return view;
  }

  function reduce(state: Held = reducer(), action: Action): Held {
    const { subjects, ...outside } = state;
    const { subject = '' } = (action.payload ?? {}) as { subject?: string };
    if (action.type === 'SUBJECT_OPENED') return { ...state, subjects: { ...subjects, [subject]: start } };
    if (action.type === 'SUBJECT_CLOSED') {
      views.delete(subject);
      const { [subject]: _, ...others } = subjects ?? {};
      return { ...state, subjects: others };
    }
    if (!subjects) return reducer(state, action);
    if (FOR_ALL.includes(action.type)) {
      const next = Object.keys(subjects).map(name => [name, own(reducer(viewOf(state, name), action))]);
      return { ...reducer(outside, action), subjects: Object.fromEntries(next) };
    }
    const sender = subjectOf(action);
    const before = sender === undefined ? outside : viewOf(state, sender);
    const after = reducer(before, action);
    if (after === before) return state;
    if (sender === undefined) return { ...after, subjects };
    if (!isAlike(own(before), own(after))) onOwnChange(action);
    // What comes for a subject whose pages have closed changes the shared fields only.
    const next = subjects[sender] ? { ...subjects, [sender]: own(after) } : subjects;
    return { ...shared(after), ...own(outside), subjects: next };
  }

  return { reduce, viewOf };
}
