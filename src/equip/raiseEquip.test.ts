import { beforeEach, expect, test, vi } from 'vitest';
import { BagModule } from '../bag/BagModule';
import { toast } from '../core/open/toast';
import { EquipLevelTable, EquipStrengthenTable, EquipSuitTable } from '../data/tables/equipTables';
import { Node } from '../engine/Node';
import { HeroSlotModule } from '../hero/slots/HeroSlotModule';
import { fillTables } from '../hero/testing';
import { ProtoCodec } from '../net/message/ProtoCodec';
import { Equip } from '../net/records/Equip';
import { SummonerInfo } from '../net/records/Summoner';
import { SummonerModule } from '../player/summoner/SummonerModule';
import type { TipsDialogArgs } from '../ui/common/dialog/CommonTipsDialog';
import { MainStateMgr } from '../ui/state/MainStateMgr';
import { UIMgr } from '../ui/view/UIMgr';
import { nameOf, type ViewId } from '../ui/view/ViewRegistry';
import { EquipModule } from './EquipModule';
import { EquipProxy } from './EquipProxy';
import { EquipRule } from './EquipRule';
import { nextStep, resetAll, strengthen, strengthenAll } from './raiseEquip';
import '../bag/index';
import './index';

const WEAPON = 80000001;
const SHOES = 80000004;
const piece = (fields: Partial<Equip> = {}) =>
  ProtoCodec.create(Equip, { uuid: 'sword', code: WEAPON, level: 1, heroUuid: 'hero', ...fields });
const setStones = (num: number) => BagModule.Ins.setAll([{ code: 30000008, num }]);
const setLevel = (level: number) => SummonerModule.Ins.setInfo(ProtoCodec.create(SummonerInfo, { level }));

/** What the player is told, asked and shown, and what is sent. */
let events: string[];

beforeEach(() => {
  fillTables();
  setLevel(60);
  events = [];
  vi.spyOn(toast, 'show').mockImplementation(text => void events.push(text));
  vi.spyOn(UIMgr.Ins, 'open').mockImplementation((view: unknown) => void events.push(nameOf(view as ViewId)));
  for (const name of ['levelUp', 'levelUpAll', 'resetHero'] as const) {
    vi.spyOn(EquipProxy.Ins, name).mockImplementation(
      (msg: object) => void events.push(`${name} ${Object.values(msg).join()}`),
    );
  }
});

test.each<[who: string, fields: Partial<Equip>, stones: number, step: string]>([
  ['with money for 12 levels', { level: 31, sectionLevel: 2 }, 250, '强化10次 x200'],
  ['with money for 7', { level: 31, sectionLevel: 2 }, 140, '强化5次 x94'],
  ['with money for none', { level: 31, sectionLevel: 2 }, 17, '强 化 x18'],
  ['with 3 levels to its next grade', { level: 12 }, 1e6, '强 化 x8'],
  ['with 3 levels to the player', { level: 57, sectionLevel: 3 }, 1e6, '强 化 x31'],
  ['as high as the player', { level: 60, sectionLevel: 3 }, 1e6, '强 化 x32'],
  ['due for its grade', { level: 50, sectionLevel: 2 }, 0, '进阶 x27'],
  ['due for its grade, as high as the player', { level: 70, sectionLevel: 3 }, 0, '进阶 x37'],
  ['in its last grade', { level: 99, sectionLevel: 5 }, 1e6, '强 化 x52'],
  ['at the last level of all', { level: 100, sectionLevel: 5 }, 1e6, ''],
])('the next step of a piece %s', (_, fields, stones, expected) => {
  setStones(stones);
  const { text = '', cost = [] } = nextStep(piece(fields)) ?? {};
  expect([text, ...cost.map(([, , num]) => `x${num}`)].join(' ')).toBe(expected);
});

test.each<[who: string, fields: Partial<Equip>, stones: number, events: string[]]>([
  ['can be paid', {}, 84, ['levelUp sword,10']],
  ['is too dear', {}, 2, ['ItemDetailPopup']],
  ['would pass the player', { level: 60, sectionLevel: 3 }, 1e6, ['装备等级不能超过唤灵师']],
  ['is a grade', { level: 15 }, 0, ['EquipAdvancePopup']],
  ['is decided by the altar', { isAltar: true }, 1e6, ['祭坛装备的等级由祭坛决定']],
])('a tap when the next step %s', (_, fields, stones, expected) => {
  setStones(stones);
  const equip = piece(fields);
  EquipModule.Ins.putEquip(equip);
  strengthen(equip, nextStep(equip), new Node());
  expect(events).toEqual(expected);
});

test('at the last level a tap only says so, though the player is higher', () => {
  setLevel(101);
  const equip = piece({ level: 100, sectionLevel: 5 });
  strengthen(equip, nextStep(equip), new Node());
  expect(events).toEqual(['已满级']);
});

test.each<[who: string, pieces: Partial<Equip>[], stones: number, canGrow: boolean]>([
  [
    'can pay for the lowest piece',
    [
      { level: 60, sectionLevel: 3 },
      { level: 20, sectionLevel: 1 },
    ],
    12,
    true,
  ],
  [
    "can't",
    [
      { level: 60, sectionLevel: 3 },
      { level: 20, sectionLevel: 1 },
    ],
    11,
    false,
  ],
  ['has a lowest piece that is due for its grade', [{ level: 15 }, { level: 16, sectionLevel: 1 }], 10, true],
  ['has reached the player', [{ level: 60, sectionLevel: 3 }], 1e6, false],
  ['has one due for its grade, as high as the player', [{ level: 70, sectionLevel: 3 }], 1e6, false],
  ['wears nothing', [], 1e6, false],
])('all pieces can grow for a hero that %s', (_, pieces, stones, canGrow) => {
  setStones(stones);
  EquipModule.Ins.putEquips(pieces.map((fields, i) => piece({ uuid: `${i}`, code: WEAPON + i, ...fields })));
  expect(EquipRule.canStrengthenHero('hero')).toBe(canGrow);
  vi.spyOn(HeroSlotModule.Ins, 'isInSlot').mockReturnValue(true);
  expect(EquipRule.canStrengthenHero('hero')).toBe(false);
});

test('what is refused for all pieces, and what is asked before a reset', () => {
  const tap = () => {
    for (const act of [strengthenAll, resetAll]) act('hero');
    return events.splice(0);
  };
  setStones(0);
  EquipModule.Ins.putEquips([piece(), piece({ uuid: 'shoes', code: SHOES })]);
  expect(tap()).toEqual(['暂无可强化的装备', '装备已经重置']);
  EquipModule.Ins.putEquip(piece({ level: 9 }));
  setStones(100);
  expect(tap()).toEqual(['levelUpAll hero', 'resetHero hero']);
  const confirm = vi.spyOn(MainStateMgr.Ins, 'confirm');
  const isTop = vi.spyOn(HeroSlotModule.Ins, 'isTopHero').mockReturnValue(true);
  expect(tap()).toEqual(['levelUpAll hero', 'CommonTipsDialog']);
  const { clickCB } = confirm.mock.calls[0]![0] as TipsDialogArgs;
  for (const kind of [0, 1]) clickCB?.({ kind });
  expect(events.splice(0)).toEqual(['resetHero hero']);
  isTop.mockReturnValue(false);
  EquipModule.Ins.removeEquip('shoes');
  EquipModule.Ins.putEquip(piece({ level: 9, isAltar: true }));
  expect(tap()).toEqual(['祭坛装备的等级由祭坛决定', '没有可重置的装备']);
});

test('the rules are those of the tables that came last', () => {
  const rules = () => [EquipRule.maxEquipLevel(), EquipRule.hasSuit(1), EquipRule.getGradeRow(WEAPON, 1)?.name];
  expect(rules()).toEqual([100, true, '寒玉剑']);
  for (const table of [EquipStrengthenTable, EquipLevelTable, EquipSuitTable]) table.parse('');
  expect(rules()).toEqual([0, false, undefined]);
});
