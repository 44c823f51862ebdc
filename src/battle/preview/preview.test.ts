import { beforeEach, expect, test, vi } from 'vitest';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { clock, files } from '../../engine/headless/drivers';
import type { Class } from '../../engine/registry';
import { enterGame } from '../../testing';
import { openView } from '../../ui/view/testing';
import type { View } from '../../ui/view/View';
import { BattleSkillSettings } from '../BattleSkillSettings';
import { BattleTestScene } from './BattleTestScene';
import { BattleTestView } from './BattleTestView';
import { SkillPreviewScene } from './SkillPreviewScene';
import type { SkillPreviewSettings } from './SkillPreviewSettings';
import { SkillPreviewView } from './SkillPreviewView';
import type { TrialScene } from './TrialScene';

beforeEach(() => enterGame());

function open<Scene extends TrialScene>(view: Class<View>, scene: Class<Scene>): Scene {
  return openView(view).root!.getComponentsInChildren(scene)[0]!;
}

const placesOf = ({ render }: TrialScene) => [...render.units.values()].map(unit => [unit.entityId, unit.code]);
const loads = () => files.requests.filter(url => url.endsWith('timeline/data.json')).length;

test('a skill is shown on at most six dummies, again and again, each time by a timeline that is loaded anew', () => {
  const scene = open(SkillPreviewView, SkillPreviewScene);
  scene.enemyBox.string = '9';
  scene.skillID.string = '11';
  scene['createUnits']();
  const dummies = [2101, 2102, 2103, 2104, 2105, 2106].map(id => [id, 41000109]);
  expect(placesOf(scene)).toEqual([[1105, 41000001], ...dummies]);

  const before = loads();
  scene.replace.isChecked = true;
  scene.onPlay();
  clock.advance(0.2);
  expect(scene.timeLabel.string).toBe('');
  clock.advance(20);
  const [, preCast, total] = /^行为树11,技能前摇(\d+)ms,总时间(\d+)ms$/.exec(scene.timeLabel.string)!.map(Number);
  expect(preCast).toBeGreaterThan(0);
  expect(total).toBeGreaterThan(preCast!);
  expect(loads() - before).toBeGreaterThan(1);
});

test('a skill that nobody knows is not played', () => {
  const scene = open(SkillPreviewView, SkillPreviewScene);
  scene.skillID.string = '123456';
  scene.onPlay();
  expect([scene.player.isDone, scene.logLabel.string]).toEqual([true, '技能id有误:123456,请检查配置']);
});

test('a blow takes life: the hero bears it, and dummies fall', () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.3);
  const scene = open(SkillPreviewView, SkillPreviewScene);
  const struck = (play: 'onHit' | 'onPlay') => {
    const units = scene['units'];
    scene[play]();
    for (let i = 0; i < 50 && scene['isPlaying']; i++) clock.advance(0.1);
    return units.map(({ life, anger, isDead }) => [life, anger, isDead]);
  };
  const [fresh, fallen] = [[100, 0, false], [0, 10, true]]; // biome-ignore format: pairs
  expect(struck('onHit')).toEqual([[70, 10, false], fresh, fresh, fresh]);
  expect(struck('onPlay')).toEqual([fresh, fallen, fallen, fallen]);
});

test('the speed follows what was typed, and is there again next time', () => {
  const scene = open(SkillPreviewView, SkillPreviewScene);
  scene.speedBox.string = '1.5';
  clock.advance(0.1);
  expect([scene.speedSlider.progress, scene.render.getSpeed()]).toEqual([0.75, 1.5]);
  scene.onPlay();
  expect(UserCacheMgr.Ins.getGlobal<SkillPreviewSettings>('SkillPreviewSettings')).toMatchObject({
    player: '41000001',
    rate: 1.5,
  });
  scene.speedSlider.progress = 0.1;
  clock.advance(0.1);
  expect([scene.speedBox.string, scene.render.getSpeed()]).toEqual(['0.2', 0.2]);
});

test('heroes of the developer’s choice fight until one side has fallen, and then again', () => {
  const scene = open(BattleTestView, BattleTestScene);
  expect(placesOf(scene).map(([id]) => id)).toEqual([1101, 1102, 1103, 1197, 2101, 2102, 2103]);
  clock.advance(150);
  const fallen = [1, 2].map(camp => [...scene.render.units.values()].filter(unit => unit.camp === camp && unit.isDead));
  expect(fallen.map(({ length }) => length)).toContain(3);
  scene.replace.isChecked = true;
  clock.advance(0.1);
  expect([...scene.render.units.values()].filter(({ isDead }) => isDead)).toEqual([]);
});

test.each([
  ['41000001,x', '1', '灵将id有误:NaN,请写入数字'],
  ['41000001,77', '1', '单位id有误:77,请检查配置'],
  ['41000001', 'boss', '关卡输入有误:boss,请写入数字'],
])('what can’t be used of %j and %j is named, and the others stand there', (codes, pass, message) => {
  const scene = open(BattleTestView, BattleTestScene);
  scene.codeBox.string = codes;
  scene.passID.string = pass;
  scene['createUnits']();
  expect(scene.logLabel.string).toBe(message);
  expect(placesOf(scene)).toContainEqual([1101, 41000001]);
});

test('when the developer has left, battles are shown as usual', () => {
  const view = openView(BattleTestView);
  expect(BattleSkillSettings.testMode).toBe(true);
  view.close();
  clock.advance(1);
  expect(BattleSkillSettings.testMode).toBe(false);
});
