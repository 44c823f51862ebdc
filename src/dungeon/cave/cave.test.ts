import { beforeEach, expect, test, vi } from 'vitest';
import { DemonCaves } from '../../../world/game/dungeon/cave';
import type { Player } from '../../../world/game/server/Player';
import { line } from '../../../world/game/server/testing';
import { veteran } from '../../../world/states/veteran';
import { ActModule } from '../../activity/ActModule';
import { sampleAct } from '../../activity/view/sampleAct';
import { RiskModule } from '../../adventure/RiskModule';
import { BagModule } from '../../bag/BagModule';
import { BattleSceneMgr } from '../../battle/view/BattleSceneMgr';
import { JumpMgr } from '../../core/open/JumpMgr';
import { toast } from '../../core/open/toast';
import { ServerClock } from '../../core/time/ServerClock';
import { TimeMgr } from '../../core/time/TimeMgr';
import { BattleType } from '../../data/BattleType';
import { EATYE } from '../../data/EATYE';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { enterGame, nextDay } from '../../testing';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { UIMgr } from '../../ui/view/UIMgr';
import type { CaveTabCell } from './CaveTabCell';
import { stagesOf } from './caveStages';
import { DemonCaveTable } from './caveTables';
import { DemonCaveModule } from './DemonCaveModule';
import { CaveInfo } from './DemonCaveMsg';
import { DemonCaveProxy } from './DemonCaveProxy';
import type { DemonCaveView } from './DemonCaveView';
import { offerMoreTimes } from './moreTimes';

let player: Player;

/** Friday at the server, and still Thursday here: the first and the third cave are open. */
beforeEach(() => {
  clock.set(Date.parse('2027-01-08T00:30+08:00'));
  player = enterGame(veteran);
  ServerClock.Ins.zoneShift = 8 * 3600;
});

function enter(): DemonCaveView {
  JumpMgr.Ins.jumpTo(FeatureId.DemonCave);
  clock.advance(1);
  return UIMgr.Ins.getView('DemonCaveView') as DemonCaveView;
}

const tabs = (view: DemonCaveView) => view['tabs'].items.map((_, i) => view['tabs'].itemComponentAt(i) as CaveTabCell);
const stage = (view: DemonCaveView, i: number) => view['stages'].getCellComponent(i)!;
const go = (view: DemonCaveView, i: number) => {
  tap(stage(view, i).goBtn.node);
  clock.advance(1);
};

test('caves open on their days, by the calendar of the server', () => {
  const view = enter();
  const shown = () => tabs(view).map(({ selected, timeTxt }) => [selected, timeTxt.string]);
  expect(shown()).toEqual([
    [true, expect.stringMatching(/^23:29:\d\d后结束$/)],
    [false, '每周二、四、六开启'],
    [false, expect.stringMatching(/^23:29:\d\d后结束$/)],
  ]);
  const told = vi.spyOn(toast, 'show');
  tap(tabs(view)[1]!.node);
  tap(tabs(view)[2]!.node);
  clock.advance(1);
  expect([told.mock.calls, shown().map(([isSelected]) => isSelected)]).toEqual([
    [['每周二、四、六开启']],
    [false, false, true],
  ]);
  nextDay();
  clock.advance(1);
  expect(shown().map(([isSelected]) => isSelected)).toEqual([false, false, true]);
  nextDay(); // on Sunday, too
  nextDay();
  clock.advance(1);
  expect(shown().map(([isSelected]) => isSelected)).toEqual([true, false, false]);
});

const know = (info: Partial<CaveInfo>) => DemonCaveModule.Ins.setInfo(ProtoCodec.create(CaveInfo, info));

/** '>' is marked as the next one, or as the last of all. */
test.each([
  ['who has just begun', 2, [], ['挑战 通过挂机2关开启', '挑战 通过挂机8关开启']],
  ['the first one opens with the adventure', 3, [], ['>挑战', '挑战 通过挂机8关开启']],
  ['the next one waits for the one before it', 80, [], ['>挑战', '挑战 请先通过上一关']],
  ['what is passed can be swept', 80, [101], ['扫荡', '>挑战', '挑战 请先通过上一关']],
  ['all are passed', 80, [106, 105, 104, 103, 102, 101], ['扫荡', '扫荡', '扫荡', '扫荡', '扫荡', '>扫荡']],
])('stages: %s', (_, adventure, stageL, expected) => {
  Object.assign(RiskModule.Ins.stageInfo!, { stage: adventure });
  know({ stageL, cTimes: 3 });
  const stages = stagesOf(DemonCaveTable.get(1)!).map(({ isMarked, isPassed, refusal }) =>
    `${isMarked ? '>' : ''}${isPassed ? '扫荡' : '挑战'} ${refusal}`.trim(),
  );
  expect(stages.slice(0, expected.length)).toEqual(expected);
});

const gems = () => BagModule.Ins.itemCount(30000127);

test('a stage is won once and swept after that, until the attempts of the day are used up', () => {
  const view = enter();
  const before = gems();
  const times = () => view['times'].string;
  go(view, 0);
  expect([UIMgr.Ins.isShown('BattleView'), times()]).toEqual([true, '2/3']);
  BattleSceneMgr.Ins.endBattle(BattleSceneMgr.Ins.getScene(BattleType.DemonCave).current);
  clock.advance(1);
  UIMgr.Ins.close('BattleResultView');
  clock.advance(1);
  expect([UIMgr.Ins.isShown('BattleView'), gems() - before, stage(view, 0).goBtn.string]).toEqual([false, 4, '扫荡']);
  for (let i = 0; i < 2; i++) {
    go(view, 0);
    UIMgr.Ins.close('RewardPopup');
    clock.advance(1);
  }
  expect([gems() - before, times(), RedDotMgr.Ins.hasDot(RedDotKey.DemonCave)]).toEqual([10, '0/3', false]);
  go(view, 0);
  expect([UIMgr.Ins.isShown('CommonTipsDialog'), gems() - before]).toEqual([true, 10]); // there is a card
  line.delay = 0.6;
  nextDay();
  clock.advance(4);
  const isCardThere = view.g('addBtn').active;
  expect([times(), RedDotMgr.Ins.hasDot(RedDotKey.DemonCave), isCardThere]).toEqual(['3/3', true, true]);
});

test('what several sweeps bring is shown one after the other, and the rest when the player leaves', () => {
  player.get(DemonCaves).passed.push(101, 102, 103);
  DemonCaveModule.Ins.onReset();
  enter();
  const before = gems();
  for (const stageId of [101, 102, 103]) DemonCaveProxy.Ins.sweep({ caveId: 1, stageId, count: 1 });
  const next = (view: string) => {
    UIMgr.Ins.close(view);
    clock.advance(1);
    return [UIMgr.Ins.isShown('RewardPopup'), gems() - before];
  };
  clock.advance(1);
  expect(['RewardPopup', 'DemonCaveView', 'RewardPopup'].map(next)).toEqual([
    [true, 3],
    [true, 9],
    [false, 18],
  ]);
});

test('a battle that comes after the player has left waits for them', () => {
  enter();
  UIMgr.Ins.close('DemonCaveView');
  DemonCaveModule.Ins.challenge(1, 101);
  clock.advance(1);
  const isShown = UIMgr.Ins.isShown('BattleView');
  enter();
  expect([isShown, UIMgr.Ins.isShown('BattleView')]).toEqual([false, true]);
});

/** A card of one day that was bought so many hours ago; it is half past midnight. */
test.each([
  ['nobody sells it', undefined, false, '今日挑战次数已用完'],
  ['the player has none', 0, true, undefined],
  ['it was bought just now', 0.2, false, '今日挑战次数已用完，请明日再来'],
  ['it was bought yesterday', 1, true, undefined],
])('the card that brings more attempts: %s', (_, hoursAgo, isOffered, refusal) => {
  const buyDt = hoursAgo && TimeMgr.Ins.serverTime() - hoursAgo * 3600;
  if (hoursAgo !== undefined) sampleAct(EATYE.Act2009, [0, 1], { buyDt });
  else vi.spyOn(ActModule.Ins, 'getInfo').mockReturnValue(undefined);
  know({ cTimes: 0 });
  const told = vi.spyOn(toast, 'show');
  offerMoreTimes();
  clock.advance(1);
  expect([UIMgr.Ins.isShown('CommonTipsDialog'), told.mock.calls[0]?.[0]]).toEqual([isOffered, refusal]);
});
