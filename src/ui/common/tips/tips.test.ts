import { beforeEach, expect, test, vi } from 'vitest';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { Logger } from '../../../core/log/Logger';
import { ResPath } from '../../../core/res/ResPath';
import { registerPrefabs } from '../../../engine/assets/prefabSource';
import { SkeletonData } from '../../../engine/assets/SkeletonData';
import { Skeleton } from '../../../engine/components/Skeleton';
import { clock, files } from '../../../engine/headless/drivers';
import { Node } from '../../../engine/Node';
import { comp, node } from '../../../engine/prefab';
import { startUI, troublesOf } from '../../view/testing';
import { UIMgr } from '../../view/UIMgr';
import { GameLabel } from '../../widgets/GameLabel';
import { SpinePlayer } from '../../widgets/SpinePlayer';
import { EffectTipItem } from './EffectTipItem';
import { EffectTipMgr } from './EffectTipMgr';
import { type EffectTip, EffectTipView, TipKind } from './EffectTipView';
import './FightPowerTip';

let shown: unknown[];
let ends: (() => void)[];

@RegisterClass('NoteTip')
class NoteTip extends EffectTipItem {
  override show(params: unknown, onDone: () => void): void {
    shown.push(params);
    ends.push(onDone);
  }
}

registerPrefabs({
  ...import.meta.glob('./*.prefab.ts', { eager: true }),
  'NoteTip.prefab.ts': { default: node('NoteTip', comp(NoteTip)) },
});

beforeEach(() => {
  startUI();
  shown = [];
  ends = [];
});

const note = (params: unknown): EffectTip => ({
  kind: TipKind.prefab,
  source: ResPath.prefabPath('NoteTip'),
  params,
});
const skeleton = (source: string, fields: Partial<EffectTip> = {}) => ({ kind: TipKind.spine, source, ...fields });
const view = () => UIMgr.Ins.getView(EffectTipView);
const tips = () => view()?.root?.children ?? [];

test('changes of the fight power share one tip, which shows the last one for a while', () => {
  EffectTipMgr.showPowerChange(5, 100);
  clock.advance(1);
  EffectTipMgr.showPowerChange(-20000, 1234567);
  const [tip] = tips();
  const texts = tip!.getComponentsInChildren(GameLabel).map(({ string }) => string);
  expect([tips().length, texts]).toEqual([1, ['战力', '123.4万', '-20000']]);
  clock.advance(1);
  expect(tip!.active).toBe(true);
  clock.advance(1);
  expect([tip!.active, tips().length]).toEqual([false, 1]);
});

test('what is asked for before the view is there comes in its order', () => {
  EffectTipMgr.show([note('first')]);
  EffectTipMgr.show([skeleton('res/effect/burst')]);
  clock.advance(0.5);
  expect([shown, tips().length]).toEqual([['first'], 2]);
});

test('a tip that has begun anew ends with its last time, and the view with the last tip', () => {
  EffectTipMgr.show([note(1)]);
  clock.advance(0.5);
  EffectTipMgr.show([note(2), note(3)]);
  ends[0]!();
  ends[1]!();
  expect([shown, tips().length]).toEqual([[1, 2, 3], 1]);
  ends[2]!();
  clock.advance(0.5);
  expect([tips().length, view()]).toEqual([0, undefined]);
});

test('a skeleton plays the animation that is called like its file, from the beginning when it is wanted again', () => {
  EffectTipMgr.show([skeleton('res/effect/burst/burst', { mask: true })]);
  clock.advance(0.8);
  EffectTipMgr.show([skeleton('res/effect/burst/burst')]);
  clock.advance(0.5);
  const player = tips()[0]!.getComponent(SpinePlayer)!;
  expect([tips().length, player.current()!.name]).toEqual([1, 'burst']);
  clock.advance(0.7);
  expect(view()).toBeUndefined();
});

test('the game is dark only while a tip wants it, although another one stays for the next time', () => {
  const isDark = () => view()!['masker'].active;
  EffectTipMgr.showPowerChange(5, 100);
  EffectTipMgr.show([skeleton('res/effect/burst', { mask: true })]);
  clock.advance(0.5);
  EffectTipMgr.showPowerChange(5, 105);
  const during = isDark();
  clock.advance(2);
  expect([during, isDark(), tips().length]).toEqual([true, false, 1]);
});

test.each([
  ['prefab', note(1)],
  ['skeleton', skeleton('res/effect/lost', { mask: true })],
])('a %s that never comes leaves nothing behind', (_, tip) => {
  files.standIns = false;
  vi.spyOn(Logger, 'error').mockImplementation(() => {});
  EffectTipMgr.show([{ ...tip, source: 'res/missing' }]);
  clock.advance(6);
  expect(view()).toBeUndefined();
});

test('closed while a tip is on its way, the view shows the same tip the next time', () => {
  EffectTipMgr.show([skeleton('res/effect/burst')]);
  clock.advance(0.5);
  EffectTipMgr.show([note('lost')]);
  UIMgr.Ins.close(EffectTipView);
  EffectTipMgr.show([note('next')]);
  clock.advance(0.5);
  expect(shown).toEqual(['next']);
});

test('closed before it was there, the view forgets what waited for it', () => {
  EffectTipMgr.show([note('lost')]);
  UIMgr.Ins.close(EffectTipView);
  EffectTipMgr.show([note('next')]);
  clock.advance(0.5);
  expect(shown).toEqual(['next']);
});

test('a number shows when its characters have flashed up, and then the tip is over', () => {
  const revealed = (value: number) => {
    EffectTipMgr.show([{ kind: TipKind.prefab, source: ResPath.prefabPath('NumberRevealTip'), params: value }]);
    clock.advance(0.4);
    const [tip] = tips();
    const flashes = tip!.getChild('characters')!.children.filter(({ active }) => active).length;
    return [flashes, tip!.getChild('number')!.active];
  };
  expect([revealed(1200), revealed(15)]).toEqual([
    [4, false],
    [2, false],
  ]);
  clock.advance(1);
  const number = tips()[0]!.getChild('number')!;
  expect([number.active, number.getComponent(GameLabel)!.string]).toEqual([true, '15']);
  clock.advance(1);
  expect(view()).toBeUndefined();
});

test('the end of one number does not reveal the next one', () => {
  const show = (params: number) =>
    EffectTipMgr.show([{ kind: TipKind.prefab, source: ResPath.prefabPath('NumberRevealTip'), params }]);
  show(11);
  clock.advance(1.1);
  const number = tips()[0]!.getChild('number')!;
  show(22);
  clock.advance(0.15);
  expect(number.active).toBe(false);
  clock.advance(1.1);
  expect([number.active, number.getComponent(GameLabel)!.string]).toEqual([true, '22']);
});

test('without its skeletons a number shows all the same, and nothing stays dark', () => {
  const source = ResPath.prefabPath('NumberRevealTip');
  EffectTipMgr.show([{ kind: TipKind.prefab, source, params: 7, mask: true }]);
  clock.advance(0.1);
  const [tip] = tips();
  for (const player of tip!.getComponentsInChildren(SpinePlayer)) player.clear();
  clock.advance(5.2);
  expect(tip!.getChild('number')!.active).toBe(true);
  clock.advance(0.6);
  expect(view()).toBeUndefined();
});

test('a screen sees only its own part of the shared celebration', () => {
  const names = ['chongwu', 'gougou', 'yugang', 'zi', 'ribbon'];
  const data = SkeletonData.placeholder('celebration');
  const shownBones = (screen: string) => {
    const celebration = new Node().addComponent(Skeleton);
    celebration.data = data;
    const bones = new Map(names.map(name => [name, { active: true }]));
    celebration.bone = name => bones.get(name) as never;
    EffectTipMgr.showBones(celebration, screen);
    return names.filter(name => bones.get(name)!.active);
  };
  expect(shownBones('FriendPetWorkRewardPopup')).toEqual(['chongwu', 'zi', 'ribbon']);
  expect(shownBones('MailBoxView')).toEqual(['ribbon']);
});

test('it leaves nothing behind', () => {
  expect(troublesOf('EffectTipView')).toEqual([]);
});
