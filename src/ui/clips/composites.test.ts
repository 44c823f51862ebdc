import { beforeEach, expect, test, vi } from 'vitest';
import { List } from '../../core/collections/List';
import { ActionStateType } from '../../core/enums/ActionStateType';
import { RandomUtil } from '../../core/math/RandomUtil';
import { Node } from '../../engine/Node';
import { ClipRegistry } from './ClipRegistry';
import type { ClipResult } from './ClipResult';
import type { CompositeClip } from './CompositeClip';
import { DecoratorClip } from './DecoratorClip';
import { DelayClip, DelayClipData } from './DelayClip';
import type { ClipDataNode } from './data/ClipDataNode';
import type { CompositeClipData } from './data/CompositeClipData';
import { DecoratorClipData } from './data/DecoratorClipData';
import { GameLogicComponent } from './GameLogicComponent';
import { ParallelClipData } from './ParallelClip';
import { RandomClipData } from './RandomClip';
import { SelectorClipData } from './SelectorClip';
import { SequenceClipData } from './SequenceClip';
import { WaitClipData } from './WaitClip';

const time = (Duration: number) => Object.assign(new DelayClipData(), { Duration });
/** Without a child it fails as soon as it plays. */
const failure = () => new DecoratorClipData();
beforeEach(() => ClipRegistry.instance.addRef(DecoratorClipData, DecoratorClip));

function begin(Data: new () => CompositeClipData, ...children: ClipDataNode[]): CompositeClip {
  const data = Object.assign(new Data(), { Childs: new List(...children) });
  const clip = ClipRegistry.instance.create(data) as CompositeClip;
  clip.owner = new Node('stage').addComponent(GameLogicComponent);
  clip.play();
  return clip;
}

/** Ticks of 0.25 s until it ends, and how. */
function run(clip: CompositeClip): [ticks: number, result: boolean] {
  for (let ticks = 1; ticks < 20; ticks++) {
    clip.tick(0.25);
    if (clip.isDone) return [ticks, clip.result];
  }
  return [Number.POSITIVE_INFINITY, clip.result];
}

test.each<[string, new () => CompositeClipData, ClipDataNode[], ticks: number, result: boolean]>([
  ['all at once end with the longest', ParallelClipData, [time(0.25), failure(), time(0.5)], 3, true],
  [
    'one after the other: what takes no time plays in the same tick',
    SequenceClipData,
    [time(0), time(0), time(0.25)],
    2,
    true,
  ],
  ['a sequence ends with the first failure', SequenceClipData, [time(0), failure(), time(9)], 1, false],
  ['a selector ends with the first success', SelectorClipData, [time(9), failure(), time(0.25)], 2, true],
  ['a selector whose children all fail, fails', SelectorClipData, [failure(), failure()], 1, false],
  ...[ParallelClipData, SequenceClipData, RandomClipData, SelectorClipData].map(
    data => [`an empty ${data.name} is over at once`, data, [], 1, true] as never,
  ),
])('%s', (_, data, children, ticks, result) => {
  expect(run(begin(data, ...children))).toEqual([ticks, result]);
});

test('a random clip plays one child, chosen when it is made', () => {
  const choose = vi.spyOn(RandomUtil, 'rangeInt').mockReturnValue(1);
  const clip = begin(RandomClipData, time(9), time(0.25), time(9));
  choose.mockRestore();
  expect([clip.duration(), ...run(clip)]).toEqual([9, 2, true]);
});

test.each([ParallelClipData, SequenceClipData, RandomClipData])(
  '$name: what pauses goes on, and what is over stays over',
  data => {
    const clip = begin(data, time(0.25));
    clip.pause();
    expect(clip.status).toBe(ActionStateType.Idle);
    clip.play();
    expect(run(clip)).toEqual([2, true]);
    clip.pause();
    clip.play();
    expect(clip.isDone).toBe(true);
  },
);

test('every clip below has the result that the tree was made for; data that nothing plays is refused', () => {
  const result = { casterId: 7 } as ClipResult;
  const data = Object.assign(new SequenceClipData(), { Childs: new List(time(1), time(2)) });
  const clip = ClipRegistry.instance.create(data, result) as CompositeClip;
  expect(clip.children.toArray().map(child => child.firstCaster)).toEqual([7, 7]);
  expect(clip.find('DelayClip')).toBe(clip.children[0]);

  class OtherData extends DelayClipData {}
  const registry = new ClipRegistry();
  expect(() => registry.create(new OtherData())).toThrow('OtherData');
  registry.addRef(OtherData, DelayClip);
  expect(registry.create(new OtherData())).toBeInstanceOf(DelayClip);
});

test('a wait takes its time and that of its formula, then plays its child', () => {
  const data = Object.assign(new WaitClipData(), { Duration: 0.5, Formula: 'more', Child: time(0) });
  const clip = ClipRegistry.instance.create(data);
  const stage = new Node('stage').addComponent(GameLogicComponent);
  stage.evaluate = (formula, { blackboard }) => (formula === 'more' && blackboard === stage ? 0.5 : Number.NaN);
  clip.owner = stage;
  clip.play();
  const states = Array.from({ length: 6 }, () => {
    clip.tick(0.25);
    return clip.find('DelayClip')?.status;
  });
  // 1 s is not exceeded before the fifth tick; the child plays in it, and is ticked from the next one on.
  const { Idle, Active } = ActionStateType;
  expect([states, clip.isDone, clip.duration()]).toEqual([[Idle, Idle, Idle, Idle, Active, undefined], true, 0.5]);
});
