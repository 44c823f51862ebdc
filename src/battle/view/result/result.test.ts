import { expect, test, vi } from 'vitest';
import { BagModule } from '../../../bag/BagModule';
import { GameMgr } from '../../../boot/session/GameMgr';
import { FunctionOpenMgr } from '../../../core/open/FunctionOpenMgr';
import { BattleResult } from '../../../data/BattleEnum';
import { BattleType } from '../../../data/BattleType';
import { EntityType } from '../../../data/EntityType';
import { FeatureId } from '../../../data/FeatureId';
import { Label } from '../../../engine/components/Label';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { ProtoCodec } from '../../../net/message/ProtoCodec';
import { SReward } from '../../../net/records/SReward';
import { RoleModule } from '../../../player/RoleModule';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { UIMgr } from '../../../ui/view/UIMgr';
import type { NewBattle } from '../../BattleMsg';
import { BattleRecord } from '../../BattleRecord';
import type { BattleTypeConfig } from '../../BattleTypeConfig';
import { BattleModule } from '../BattleModule';
import { BattleModuleEventType } from '../BattleModuleEventType';
import { Arena } from '../testing';
import { BattleResultView } from './BattleResultView';
import { changeLine, resultScores } from './resultScores';

const { Win, Lose, Draw } = BattleResult;

/** The result of a battle that was skipped. */
function resultOf(change: (battle: NewBattle) => object = () => ({}), config: Partial<BattleTypeConfig> = {}): Arena {
  const arena = new Arena(config);
  arena.add('a', change);
  arena.open();
  skip(arena);
  return arena;
}

function skip(arena: Arena): void {
  arena.player.skip();
  clock.advance(1);
}

const isOpen = () => UIMgr.Ins.isOpen(BattleResultView);
const node = (name: string) => UIMgr.Ins.getView(BattleResultView)!.g(name);
const finished = ['BattleFinished a', 'BattleRemoved a'];

test.each<[string, () => void]>([
  ['with a tap beside its content', () => tap({ x: 20, y: 400 })],
  ['with all other windows', () => UIMgr.Ins.closeWindows()],
  [
    'after the window of its battle',
    () => {
      UIMgr.Ins.close('BattleView', true);
      UIMgr.Ins.closeWindows();
    },
  ],
  ['for the next one', () => BattleModule.Ins.emit(BattleModuleEventType.CloseResult)],
  ['for good', () => UIMgr.Ins.close(BattleResultView, true)],
  ['by opening without a battle', () => UIMgr.Ins.getView(BattleResultView)!.reopen({ uuid: '' })],
])('a result that is closed %s ends its battle, once', (_, close) => {
  const arena = resultOf();
  expect([isOpen(), ...arena.heard]).toEqual([true, 'BattleEnding a']);
  close();
  clock.advance(1);
  const heard = arena.heard.filter(line => line !== 'CloseResult').sort();
  expect([isOpen(), ...heard]).toEqual([false, 'BattleEnding a', ...finished]);
});

test('a replay goes on with the same battle, whose result comes again', () => {
  const arena = resultOf();
  tap(node('replayBtn'));
  clock.advance(1);
  expect([isOpen(), arena.player.isRunning, ...arena.heard]).toEqual([false, true, 'BattleEnding a']);
  skip(arena);
  expect(isOpen()).toBe(true);
  UIMgr.Ins.closeWindows();
  clock.advance(1);
  expect(arena.heard).toEqual(['BattleEnding a', 'BattleEnding a', ...finished]);
});

test('who leaves in the middle of a replay has ended the battle too', () => {
  const arena = resultOf();
  tap(node('replayBtn'));
  clock.advance(1);
  UIMgr.Ins.closeWindows();
  clock.advance(1);
  expect(arena.heard).toEqual(['BattleEnding a', ...finished]);
});

// ---------------------------------------------------------------------- what it shows

/** The player defends, and is shown from the left all the same. */
const asDefender = ({ teams }: NewBattle) => {
  const [attackers, defenders] = teams!;
  return { teams: [attackers, { ...defenders, roleInfo: RoleModule.Ins.info }] };
};

test.each<[string, BattleResult, defends: boolean, wins: boolean]>([
  ['who attacks and wins', Win, false, true],
  ['who attacks and loses', Lose, false, false],
  ['who attacks without an end', Draw, false, false],
  ['who defends and holds out', Lose, true, true],
  ['who defends in vain', Win, true, false],
])('%s', (_, battleResult, defends, wins) => {
  const usual = resultScores.get(BattleType.Duel)!;
  resultScores.set(BattleType.Duel, (_record, hasWon) => [{ caption: hasWon ? '连胜场次:' : '失败场次:', value: '3' }]);
  resultOf(battle => ({ battleResult, ...(defends && asDefender(battle)) }));
  resultScores.set(BattleType.Duel, usual);
  const shown = ['win', 'winners', 'lose', 'gp_improve'].filter(name => node(name).active);
  expect(shown).toEqual(wins ? ['win', 'winners'] : ['lose', 'gp_improve']);
  const texts = node('scores')
    .getComponentsInChildren(Label)
    .map(({ string }) => string);
  expect(texts.join('')).toBe(wins ? '连胜场次:3' : '失败场次:3');
});

test.each<[string, Partial<BattleTypeConfig>, open: FeatureId[], ways: string[]]>([
  ['after a defeat it says how to get stronger', {}, [FeatureId.Hero, FeatureId.Equip], ['角色', '装备']],
  ['but only where the player may go', {}, [FeatureId.Equip], ['装备']],
  ['some modes say nothing', { showFailHelp: false }, [FeatureId.Hero, FeatureId.Equip], []],
])('%s', (_, config, open, ways) => {
  const check = FunctionOpenMgr.Ins.checkOpen.bind(FunctionOpenMgr.Ins);
  resultOf(() => ({ battleResult: Lose }), config);
  vi.spyOn(FunctionOpenMgr.Ins, 'checkOpen').mockImplementation((id, tip) => ({
    ...check(id, tip),
    allow: open.includes(Number(id)),
  }));
  UIMgr.Ins.refresh(BattleResultView);
  const shown = node('gp_improve').active ? node('ways').children.filter(({ active }) => active) : [];
  expect(shown.map(way => way.getComponentsInChildren(Label)[0]!.string)).toEqual(ways);
});

test('what a battle brings is shown, and credited when the result closes', () => {
  const owned = () => BagModule.Ins.itemCount(30000002);
  const items = [{ kind: EntityType.Item, code: 30000002, num: 500 }];
  resultOf(() => ({ battleResult: Win, reward: ProtoCodec.create(SReward, { items }) }));
  const before = owned();
  const icons = node('rewards')
    .getComponentsInChildren(ItemIcon)
    .filter(({ isLive }) => isLive);
  expect(icons.map(icon => icon.loader?.num)).toEqual([500]);
  expect(owned()).toBe(before);
  UIMgr.Ins.closeWindows();
  clock.advance(1);
  expect(owned()).toBe(before + 500);
});

test('while another battle waits, the result closes by itself', () => {
  const arena = new Arena({ resultCountdown: 2, dropOldOnOpen: false, dropOtherGroupOnOpen: false });
  arena.add('a');
  arena.add('b');
  arena.open();
  arena.player.skip();
  const seen = [0.5, 1, 1, 1].map(seconds => {
    clock.advance(seconds);
    return isOpen() && node('countdown').getComponent(Label)!.string;
  });
  expect(seen).toEqual(['2秒后继续', '1秒后继续', '0秒后继续', false]);
});

test('a mode may let the player go on from the result', () => {
  const onContinue = vi.fn();
  resultOf(undefined, { canContinue: uuid => uuid === 'a', onContinue });
  tap(node('continueBtn'));
  clock.advance(1);
  expect([onContinue.mock.calls.length, isOpen()]).toEqual([1, false]);
});

test('who returns to the login from a result finds no battle there', () => {
  resultOf();
  GameMgr.Ins.restart();
  clock.advance(1);
  expect([isOpen(), UIMgr.Ins.isOpen('BattleView'), BattleModule.Ins.getBattle('a')]).toEqual([
    false,
    false,
    undefined,
  ]);
});

test.each([
  [5, '+5', '#40e843'],
  [0, '+0', '#f94b4b'],
  [-12, '-12', '#f94b4b'],
])('a score that has changed by %i', (change, value, color) => {
  expect(changeLine('积分：', change)).toEqual({ caption: '积分：', value, color });
});

test("of the guild's boss it tells what it has lost", () => {
  const lives = [
    { entityId: 1001, life: 1 },
    { entityId: 2001, life: 300_000 },
  ];
  const teams = [
    { camp: 1, units: [{ life: 50 }] },
    { camp: 2, units: [{ life: 500_000n }] },
  ];
  const record = new BattleRecord({ entityResults: lives, teams } as never);
  expect(resultScores.get(BattleType.GuildBoss)!(record, false)[0]!.value).toBe('20万');
});
