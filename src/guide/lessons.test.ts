/*
 * Plays lessons through `teach` and checks which step is shown and what the server keeps as
 * finished. Conditions hang on variables; `happen` sets them to 1, has the module check and lets
 * time pass. The later tests interfere from outside, with lost answers, new server records, broken
 * rows, stories and the end of the whole tutorial.
 */
import { expect, test, vi } from 'vitest';
import { Guides } from '../../world/game/guide/guide';
import { line } from '../../world/game/server/testing';
import { ViewLayerType } from '../core/enums/ViewLayerType';
import { skipAllGuide } from '../core/settings';
import { clock } from '../engine/headless/drivers';
import { setErrorReporter } from '../engine/report';
import { UIMgr } from '../ui/view/UIMgr';
import { GuideLockType, GuideModule } from './GuideModule';
import { GuideModuleEventType } from './GuideModuleEventType';
import { teach } from './testing';

type Taught = ReturnType<typeof teach>;

/** The step that is shown, and the lessons that the server keeps as finished. */
const stateOf = ({ guide, player }: Taught) => [
  UIMgr.Ins.isOpen('GuideView') ? guide.activeStep()?.id : undefined,
  [...player.get(Guides).finished].map(Number),
];

// A lesson that has to wait, for lesson 7 or for stage 50, is not finished even when its goal is
// reached. Stages 1 to 2 already lie behind this player, so that lesson is over without an event.
test.each<[string, object, string[], [step: number | undefined, finished: number[]]]>([
  ['begins with its first step', {}, [], [1, []]],
  ['goes on with the first that is not done', {}, ['one'], [2, []]],
  ['ends when all of them are done', {}, ['one', 'two'], [undefined, [1]]],
  ['teaches nobody who knows it already', {}, ['learnt'], [undefined, [1]]],
  ['waits for its moment', { startCond: 'later' }, [], [undefined, []]],
  ['waits for the lesson before it', { pre: 7 }, ['learnt'], [undefined, []]],
  ['waits for its stage', { stageRange: '[50,99]' }, ['learnt'], [undefined, []]],
  ['is over behind its stages', { stageRange: '[1,2]' }, [], [undefined, [1]]],
])('a lesson %s', (_, lesson, events, state) => {
  const taught = teach([lesson]);
  taught.guide.evaluator.setVar('later', 0);
  taught.happen(...events);
  expect(stateOf(taught)).toEqual(state);
});

test('who reaches the goal in the middle of a lesson still sees its end', () => {
  const taught = teach();
  // The touch makes the difference: without it, `learnt` would end the lesson at once, as in the
  // table above.
  taught.guide.markStepTouched(1, 1);
  taught.happen('one', 'learnt');
  expect(stateOf(taught)).toEqual([2, []]);
  taught.guide.markStepTouched(1, 2);
  taught.happen('two');
  expect(stateOf(taught)).toEqual([undefined, [1]]);
});

test('a lesson whose end got lost with the connection is over all the same', () => {
  const taught = teach([{ id: 1 }, { id: 2, order: 2, pre: 1, endCond: 'later', steps: '[2]' }]);
  taught.guide.evaluator.setVar('later', 0);
  // No answer comes back from here on, so the client knows of the end only by itself.
  line.delay = Infinity;
  taught.happen('learnt');
  // The server forgets the lesson too, as if word of it had never arrived.
  taught.player.get(Guides).finished.clear();
  line.delay = 0.1;
  // Lesson 1 is absent, but no record has confirmed it yet. So the client reports it again and
  // goes on to lesson 2, which needs it.
  taught.guide.applyServerGuide({ guide: '{}' });
  taught.happen();
  expect(stateOf(taught)).toEqual([2, [1]]);
});

test.each([
  ['', 0],
  [', also when only the answer to its end got lost', Infinity],
])('a lesson that the server takes back can be learnt anew%s', (_, delay) => {
  const { guide, player } = teach();
  line.delay = delay;
  guide.markGuideDone(1);
  // The server has noted the end even when its answer never comes.
  expect([guide.isGuideDone(1), player.get(Guides).finished.size]).toEqual([true, 1]);
  // This record confirms the end. When the next one lacks the lesson, the server has taken it
  // back, and the client does not report it again.
  guide.applyServerGuide({ guide: '{"1":1}' });
  player.get(Guides).finished.clear();
  guide.applyServerGuide({ guide: '{}' });
  expect([guide.isGuideDone(1), player.get(Guides).finished.size]).toEqual([false, 0]);
});

test('lessons come one after the other, in their order; a faulty one costs only itself', () => {
  const reports: string[] = [];
  // `teach` already runs a check, so the reporter and the function `fail` have to be in place
  // before it.
  setErrorReporter((_, where) => reports.push(where!));
  GuideModule.Ins.evaluator.setFunc('fail', () => {
    throw new Error('broken');
  });
  // Lesson 2 names a step without a row, and the condition of lesson 3 throws. That leaves lesson
  // 4, with order 2, before lesson 1, with order 3.
  const taught = teach([
    { id: 1, order: 3, steps: '[2]' },
    { id: 2, order: 1, steps: '[77]' },
    { id: 3, order: 1, startCond: 'fail()' },
    { id: 4, order: 2, steps: '[1]' },
  ]);
  expect(stateOf(taught)).toEqual([1, []]);
  taught.happen('one');
  expect(stateOf(taught)).toEqual([2, [4]]);
  // One report for each, although the lessons have been checked more than once by now.
  expect(reports).toEqual(['Lesson 2', 'Lesson 3']);
});

test('while a story is told, nothing is shown and nothing locked', () => {
  const { guide } = teach([{}], { lockBits: GuideLockType.DragLock });
  const isHeld = () => [UIMgr.Ins.isOpen('GuideView'), guide.isLock(GuideLockType.DragLock)];
  expect(isHeld()).toEqual([true, true]);
  // An ordinary view in the Story layer is enough to count as a story.
  UIMgr.Ins.open('MailBoxView', ViewLayerType.Story);
  clock.advance(1);
  expect(isHeld()).toEqual([false, false]);
  UIMgr.Ins.close('MailBoxView');
  clock.advance(1);
  expect(isHeld()).toEqual([true, true]);
});

test('a story that can not be told holds nothing up', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const taught = teach([{}], { storyId: 7 });
  // Neither `one` nor `two` was set, yet both steps are over and the lesson is kept as finished.
  taught.happen();
  expect(stateOf(taught)).toEqual([undefined, [1]]);
});

test('when the server says that all is over, the player is free at once', () => {
  const { guide } = teach([{}], { lockBits: GuideLockType.DragLock });
  const onLock = vi.fn();
  guide.on(GuideModuleEventType.LockChanged, onLock, onLock);
  guide.applyServerGuide({ guide: JSON.stringify({ [skipAllGuide]: 1 }) });
  // Looked at before the clock moves: the lock is gone with a single event. Only the view may take
  // its time to close.
  expect([onLock.mock.calls.length, guide.lockMask, guide.activeStep()]).toEqual([1, 0, undefined]);
  clock.advance(1);
  expect(UIMgr.Ins.isOpen('GuideView')).toBe(false);
});
