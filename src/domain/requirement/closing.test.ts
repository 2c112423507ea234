import { consts } from '#/services/names/consts';
import {
  answered,
  type ClosingChoice,
  closeBody,
  closeEvent,
  closingProblem,
  OTHER,
  UNANSWERED,
} from './closing';

const yes: ClosingChoice = { type: 'answer', fulfilled: true };
const no: ClosingChoice = { type: 'answer', fulfilled: false };
const outside: ClosingChoice = { type: 'outside' };
const agent: ClosingChoice = { type: 'agent', agentId: 7 };
const reason = (id: string | number): ClosingChoice => ({ type: 'reason', id });
const typed = (text: string): ClosingChoice => ({ type: 'text', text });
const after = (choices: ClosingChoice[]) => choices.reduce(answered, UNANSWERED);

test.each<[string, ClosingChoice[], string]>([
  ['no answer', [], 'choice'],
  ['Yes alone', [yes], 'choice'],
  ['outside without a reason', [yes, agent, outside], 'choice'],
  ['No after Yes', [yes, outside, reason(1), no], 'reason'],
  ['an unticked reason', [no, reason(1), reason(1)], 'reason'],
  ['Other with blanks', [no, reason(Number(OTHER)), typed('  ')], 'description'],
  [
    'a further reason, which clears the description',
    [no, reason(OTHER), typed('Moved'), reason(1)],
    'description',
  ],
])('%s is incomplete', (_, choices, problem) => expect(closingProblem(after(choices))).toBe(problem));

test.each<[string, ClosingChoice[], object, object]>([
  [
    'a broker, after outside reasons',
    [yes, outside, reason(1), agent],
    { fulfilled: true, agentId: 7, outsideSelvar: false, reasonId: [], reasonDescription: '' },
    { response_type: consts.YES, agent_type: consts.SELVAR, agent_details: 'Sara', request_reason: '' },
  ],
  [
    'outside, tapped twice',
    [yes, agent, outside, reason(1), outside, yes],
    { fulfilled: true, agentId: null, outsideSelvar: true, reasonId: [1], reasonDescription: '' },
    { agent_type: consts.OUTSIDE, agent_details: consts.OUTSIDE_SELVAR },
  ],
  [
    'No, with a reason',
    [yes, outside, no, reason(1)],
    { fulfilled: false, agentId: null, outsideSelvar: false, reasonId: [1], reasonDescription: '' },
    { response_type: consts.NO, agent_type: '', request_reason: 'Too expensive' },
  ],
  [
    'No, described, and tapped again',
    [no, reason(OTHER), typed('Moved'), no],
    { fulfilled: false, agentId: null, outsideSelvar: false, reasonId: [OTHER], reasonDescription: 'Moved' },
    { request_reason: 'Moved' },
  ],
])('%s is sent', (_, choices, body, event) => {
  const form = after(choices);
  const reasons = [
    { id: 1, name: 'Too expensive' },
    { id: OTHER, name: 'Other' },
  ];
  expect(closingProblem(form)).toBeUndefined();
  expect(closeBody(5, form)).toEqual({ requirementId: 5, ...body });
  expect(closeEvent(form, [{ agentId: '7', name: 'Sara' }], reasons)).toMatchObject(event);
});
