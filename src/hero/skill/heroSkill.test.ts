import { beforeEach, expect, test } from 'vitest';
import { filled } from '../../../world/tables/filled';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { ConfigTable } from '../../core/tables/ConfigTable';
import { AvatarTable } from '../../data/tables/AvatarTable';
import { SkillTable } from '../../data/tables/SkillTable';
import { Prefab } from '../../engine/assets/Prefab';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { Label } from '../../engine/components/Label';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Hero } from '../../net/records/Hero';
import { StarBar } from '../../ui/common/item/StarBar';
import type { NodeOwner } from '../../ui/view/NodeOwner';
import { sampleOf } from '../../ui/view/samples';
import { openView, startUI, troublesOf } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GreyEffect } from '../../ui/widgets/GreyEffect';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { HeroSkillTable } from '../growth/HeroSkillTable';
import { HeroModelTable } from '../HeroModelTable';
import { HeroTable } from '../HeroTable';
import { AwakeResultPopup } from './AwakeResultPopup';
import { AwakeSkillPreviewView } from './AwakeSkillPreviewView';
import { heroSkillIcon, skillRow } from './heroSkillPrefab';
import { type HeroSkillData, SkillIcon } from './SkillIcon';
import { SkillInfoPopup } from './SkillInfoPopup';
import { SkillRowCell } from './SkillRowCell';
import '../HeroEntity';

registerPrefabs(import.meta.glob('./*.prefab.ts', { eager: true }));
const tables = [ConfigTable, SkillTable, AvatarTable, HeroTable, HeroModelTable, HeroSkillTable];
beforeEach(() => {
  for (const table of tables) filled<object>(table);
});

const textsOf = (view: NodeOwner, ...names: string[]) => names.map(name => view.c(name, Label).string);
const descOf = (code: number) => SkillTable.get(code)!.desc;
/** The first skill of the hero 401, and what its awakening makes of it. */
const [BASIC, AWAKENED] = [4011, 4015];

test.each<[rule: string, data: HeroSkillData, frame: string, title: string, awakened: boolean]>([
  ['before its step', { heroCurAwakedLevel: 1, skillAwakeLevel: 2 }, 'action', '【基础技能】', false],
  ['from its step on', { heroCurAwakedLevel: 2, skillAwakeLevel: 2 }, 'awakened', '【觉醒技能】', false],
  ['of a hero that knows no steps', { skillAwakeLevel: 2 }, 'action', '【基础技能】', false],
  [
    'in the handbook',
    { heroCurAwakedLevel: 4, skillAwakeLevel: 1, isHandBook: true, heroSubType: 401 },
    'awakened',
    '【基础技能】',
    true,
  ],
])('an awakening skill %s', (_, data, frame, title, awakened) => {
  const node = new Prefab(heroSkillIcon('icon')).build();
  startUI().getLayerNode(ViewLayerType.Window)!.addChild(node);
  const icon = node.getComponent(SkillIcon)!;
  icon.data = { code: BASIC, isShowAwakeLb: true, ...data };
  expect([icon.frame.source, icon.awakeNode!.active]).toEqual([expect.stringMatching(`frame_${frame}$`), true]);
  tap(node);
  clock.advance(0.5);
  const tip = UIMgr.Ins.getView(SkillInfoPopup)!;
  expect([...textsOf(tip, 'descTitle', 'desc'), tip.g('awakened').active]).toEqual([title, descOf(BASIC), awakened]);
  if (awakened) expect(textsOf(tip, 'awakenedDesc')).toEqual([descOf(AWAKENED)]);
});

test('the preview tells what the next step changes', () => {
  const preview = openView(AwakeSkillPreviewView, ProtoCodec.create(Hero, { code: 41260401 }));
  expect(textsOf(preview, 'skillName', 'desc', 'awakenedDesc')).toEqual(['剑破九霄', descOf(BASIC), descOf(AWAKENED)]);
  expect(preview.c('StarBar', StarBar).stars.filter(({ node }) => node.active)).toHaveLength(1); // 26 = 5 × 5 + 1
});

test('an awakening is celebrated: headline, numbers, and only then a tap closes the window', () => {
  const popup = openView(AwakeResultPopup, sampleOf('AwakeResultPopup') as AwakeResultPopup['args']);
  const state = () => [popup.closeOnMaskTap, popup.g('hint').opacity > 0, popup.g('details').height > 0];
  expect(state()).toEqual([false, false, false]);
  clock.advance(0.2);
  expect(state()).toEqual([false, false, true]);
  clock.advance(0.4);
  expect(state()).toEqual([true, true, true]);
  const numbers = popup.g('rows').getComponentsInChildren(Label);
  expect(numbers.map(label => label.string).join(' ')).toBe('攻击： 5% 10% 生命： 5% 10%');

  // Without its headline it takes five seconds.
  UIMgr.Ins.close(popup.name);
  clock.advance(0.5);
  popup.c('headline', SpinePlayer).clear();
  UIMgr.Ins.open(AwakeResultPopup, ViewLayerType.Window, popup.args);
  clock.advance(4.9);
  expect(state()).toEqual([false, false, false]);
  clock.advance(1);
  expect(state()).toEqual([true, true, true]);
});

test('a locked skill is grey in a list', () => {
  const cell = new Prefab(skillRow('row')).build().getComponent(SkillRowCell)!;
  const look = () => [cell.nameLabel.string, cell.extraLabel.string, cell.icon.getComponent(GreyEffect)?.enabled];
  cell.data = { code: BASIC, unlock: false, extraText: '2阶解锁' };
  expect(look()).toEqual(['剑破九霄', '2阶解锁', true]);
  cell.data = { code: 999, extraText: '2阶解锁' };
  expect(look()).toEqual(['', '', false]);
});

test.each(['SkillInfoPopup', 'AwakeResultPopup', 'AwakeSkillPreviewView'])('%s leaves nothing behind', name => {
  expect(troublesOf(name)).toEqual([]);
});
