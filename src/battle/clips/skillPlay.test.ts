import { expect, test } from 'vitest';
import { ActionStateType } from '../../core/enums/ActionStateType';
import { EffectKind } from '../../data/EffectKind';
import { ClipRegistry } from '../../ui/clips/ClipRegistry';
import { BattleRes } from '../BattleRes';
import { rules } from '../testing';
import { HitClipData } from './HitClip';
import { type SkillPlayClip, SkillPlayClipData, SkillPlayType } from './SkillPlayClip';

const CHEN_XIA = 70;

const result = (skillId: number, effectId = skillId * 10) =>
  new BattleRes({ casterId: 1001, entityId: 2001, skillId, effectId } as never, 1, 'battle');
const hit = (target: BattleRes) => ClipRegistry.instance.create(new HitClipData(), target);

/** What the skill's clips show, each by the skills of its results. */
function shown(fields: Partial<SkillPlayClipData>, first: BattleRes, ...more: BattleRes[]) {
  const data = Object.assign(new SkillPlayClipData(), { Child: new HitClipData() }, fields);
  const clip = ClipRegistry.instance.create(data, first) as SkillPlayClip;
  for (const target of more) clip.addChild(hit(target));
  return clip['child']!.children.toArray().map(child => {
    const skills = child.find('HitClip')!.getTargets()!.toArray();
    return [child.duration(), ...skills.map(({ skillId }) => skillId)];
  });
}

test.each<[string, Partial<SkillPlayClipData>, BattleRes[], number[][]]>([
  [
    'one after the other',
    {},
    [result(5), result(5)],
    [
      [0, 5],
      [0, 5],
    ],
  ],
  [
    'each a little later than the one before',
    { Type: SkillPlayType.Parallel, Stagger: 0.5 },
    [result(5), result(5), result(5)],
    [
      [0, 5],
      [0.5, 5],
      [1, 5],
    ],
  ],
  [
    'as one, but for those of other skills',
    { IsMerge: true },
    [result(5), result(5), result(7), result(5)],
    [
      [0, 5, 5, 5],
      [0, 7],
    ],
  ],
  [
    'anew after an effect that parts them',
    { IsMerge: true, SplitOnChenXia: 1 },
    [result(5), result(5, CHEN_XIA), result(5), result(5)],
    [
      [0, 5, 5],
      [0, 5, 5],
    ],
  ],
])('the results of a skill are shown %s', (_, fields, [first, ...more], clips) => {
  rules({ 7: { effects: [{ kind: EffectKind.ChenXia }] } });
  expect(shown(fields, first!, ...more)).toEqual(clips);
});

test('a skill that plays already takes no more results', () => {
  const data = Object.assign(new SkillPlayClipData(), { Child: new HitClipData() });
  const clip = ClipRegistry.instance.create(data, result(5)) as SkillPlayClip;
  clip.play();
  clip.addChild(hit(result(5)));
  expect([clip.status, clip['child']!.children.length]).toEqual([ActionStateType.Active, 1]);
});
