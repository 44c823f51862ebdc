/*
 * Tests the other windows of the guild war: division, schedule, ranking, rival members and round
 * result. Each test starts from a newly entered game in which the player leads a guild. It then
 * moves the war to a phase or feeds the module its own data, and compares the texts, rewards and
 * toasts that come out. Changes to the world's guild reach the client only through a reload, and
 * changes of phase need the clock to advance before the windows show them.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Membership } from '../../../world/game/guild/Guilds';
import type { Player } from '../../../world/game/server/Player';
import { veteran } from '../../../world/states/veteran';
import { RankModule } from '../../arena/rank/RankModule';
import { DataReload } from '../../boot/session/DataReload';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { hearToasts } from '../../core/open/testing';
import { ServerClock } from '../../core/time/ServerClock';
import { BattleResult } from '../../data/BattleEnum';
import { RankType } from '../../data/RankType';
import { clock } from '../../engine/headless/drivers';
import { enterGame } from '../../testing';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GuildWarPhase } from '../GuildWarConst';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarProxy } from '../GuildWarProxy';
import { openWarRanking } from '../openWarRanking';
import { goToPhase } from '../testing';
import type { ResultPopupArgs } from '../windowArgs';
import { GuildWarRankPopup } from './GuildWarRankPopup';
import { GuildWarResultPopup } from './GuildWarResultPopup';
import { GuildWarSchedulePopup } from './GuildWarSchedulePopup';
import { GuildWarZonePopup } from './GuildWarZonePopup';
import { RivalGuildPopup } from './RivalGuildPopup';
import { press, textsOf } from './testing';

const { Close, Division, Match, Adjust, Lock, Battle, Account, Relax } = GuildWarPhase;

let told: unknown[];
let player: Player;
/** The player leads a guild. */
beforeEach(() => {
  told = hearToasts();
  player = enterGame(veteran);
});

const war = () => GuildWarModule.Ins;
// ---------------------------------------------------------------- the division

const zone = () => UIMgr.Ins.getView(GuildWarZonePopup)!;
/**
 * Looks the popup up anew on each call, so it must be open by then.
 */
const textOf = (name: string) => zone().c(name, GameLabel).string;
/** Of the phase or the next war, and on the button. */
const standing = () => [textOf('phaseTxt'), textOf('countdownCaption'), ...textsOf(zone().g('conditionBtn'))];
/**
 * The second on the clock lets an open popup follow the change before its texts are read.
 */
const enterPhase = (status: GuildWarPhase) => {
  goToPhase(status);
  clock.advance(1);
};

test('a guild goes with the phases of its division', () => {
  enterPhase(Close);
  openView(GuildWarZonePopup);
  const { members } = player.get(Membership).guild!;
  expect([textOf('zoneTxt'), textOf('condition1'), ...standing()]).toEqual([
    '第一赛区',
    `门派人数达到（${members.size}/3）`,
    '门派报名阶段：',
    '门派报名阶段倒计时：',
    '条件符合',
  ]);
  // Set before the phase changes, so that the single request made on entering Division is counted.
  const ask = vi.spyOn(GuildWarProxy.Ins, 'requestInfo');
  enterPhase(Division);
  expect([standing(), ask.mock.calls.length]).toEqual([['赛区匹配阶段：', '赛区匹配阶段倒计时：', '条件符合'], 1]);
  // There is no ranking to show yet during Division. The press only leaves the toast that is
  // checked at the end.
  press(zone().g('rankBtn'));
  enterPhase(Adjust);
  expect(standing()).toEqual(['报名布阵阶段：', '第一轮报名布阵阶段倒计时：', '匹配中']);
  expect(told).toEqual(['赛区尚未匹配']);
});

test('a guild that is too small can still grow until the sign-up ends, and then waits for the next war', () => {
  const { members } = player.get(Membership).guild!;
  // Leaves the player as the sole member, 1 of the 3 needed. The keys are copied first, so the
  // loop doesn't run over the map it deletes from.
  for (const id of [...members.keys()]) if (id !== player.roleId) members.delete(id);
  enterPhase(Close);
  // Must come before the popup opens, since the conditions are worked out from the client's member
  // list and not from the world's guild.
  new DataReload().start(true);
  openView(GuildWarZonePopup);
  // The first tick is hidden because of the member count, while the second condition is still met.
  // One failure is enough for the button to say 条件不符.
  expect([zone().g('tick1').opacity, zone().g('tick2').opacity, ...standing()]).toEqual([
    0,
    255,
    '门派报名阶段：',
    '门派报名阶段倒计时：',
    '条件不符',
  ]);
  // Pressed once in each phase, as the hint changes: during Close the guild can still grow, in
  // Division it is too late.
  press(zone().g('conditionBtn'));
  enterPhase(Division);
  press(zone().g('conditionBtn'));
  expect([standing()[2], ...told]).toEqual([
    '条件不符',
    '请在报名结束前达成全部条件',
    '门派未达成条件，无缘本届门派战',
  ]);
  enterPhase(Match);
  // Only two texts come back from standing, because from Match on a guild left out has no button.
  expect([zone().g('noCondition').active, ...standing()]).toEqual([true, '下届门派战开启日期：', '距下届门派战开启：']);

  ServerClock.Ins.zoneShift = 8 * 3600;
  // Months count from 0, so 5 is June. 18:00 UTC on the 20th plus 8 hours is 02:00 on the 21st.
  const endDt = Date.UTC(2027, 5, 20, 18) / 1000; // at the server it is the 21st
  war().setWarInfo({ ...war().warInfo!, endDt });
  zone().refresh();
  expect(textOf('dateTxt')).toBe('6月21日');
});

// ---------------------------------------------------------------- schedule, ranking and opponent

test('the schedule has the times of the server, and tells when the next round begins', () => {
  ServerClock.Ins.zoneShift = 8 * 3600;
  // 16:05 UTC on 31 May is 00:05 on 1 June with the shift of 8 hours, so a date in UTC would show
  // the wrong day as well as the wrong hour.
  const start = Date.UTC(2027, 4, 31, 16, 5) / 1000;
  const phases = [Match, Adjust, Lock, Battle, Account, Relax];
  const schedule = (round: number) => {
    // Six phases of 600 seconds each, without gaps. Match starts at 00:05, Battle at 00:35, and
    // Relax ends at 01:05, which is the time shown for what follows the round.
    const sInfos = phases.map((status, i) => ({ status, startDt: start + 600 * i, endDt: start + 600 * (i + 1) }));
    war().setRounds([{ round, sInfos }]);
    // 700 seconds after the start lies between 600 and 1200, hence within Adjust. The clock takes
    // milliseconds.
    clock.set((start + 700) * 1000);
    clock.advance(1);
    return textsOf(UIMgr.Ins.getView(GuildWarSchedulePopup)!.root).slice(3);
  };
  openView(GuildWarSchedulePopup);
  const running = ['门派匹配阶段', '6月1日 00:05', '进行中', '报名布阵阶段', '6月1日 00:15'];
  const toCome = ['锁阵阶段', '6月1日 00:25', '战斗阶段', '6月1日 00:35'];
  // Account and Relax don't appear by name; after Battle comes the start of the next matching at
  // the end of Relax.
  expect(schedule(1)).toEqual([...running, ...toCome, '下一轮匹配阶段', '6月1日 01:05']);
  war().setRounds([{ round: 1, sInfos: [] }]);
  // After round 7 no further round is announced. The same moment, 01:05, is then given as the end
  // of the war.
  expect(schedule(7).slice(-2)).toEqual(['本届门派战结束', '6月1日 01:05']);
});

test('the first three guilds of a division stand on the podium', () => {
  goToPhase(Account);
  openWarRanking();
  clock.advance(1);
  const view = UIMgr.Ins.getView(GuildWarRankPopup)!;
  const { ranks } = RankModule.Ins.getRank(RankType.GuildWarRank)!;
  const [first] = ranks;
  expect(textsOf(view.g('top_1_gp'))).toEqual(expect.arrayContaining([first!.guildBrief!.name, `积分：${first!.key}`]));
  // The list goes on with the fourth guild, so none of the podium is shown twice.
  expect(view['list'].items.map(({ entry }) => entry)).toEqual(ranks.slice(3));
  // With just two guilds the third place must be hidden and the list empty.
  view['showRanks'](ranks.slice(0, 2));
  expect([[1, 2, 3].map(place => view.g(`top_${place}_gp`).active), view['list'].items]).toEqual([
    [true, true, false],
    [],
  ]);
});

test('the strongest members of the other guild come first', () => {
  const { guild } = war().enemy!;
  const view = openView(RivalGuildPopup, { guild: guild! });
  const powers = view['list'].items.map(({ info }) => Number(info.player!.power));
  // Checks both that nobody is missing and that the order is falling. The sorting works on a copy,
  // so the order shown stays as it was for the comparison.
  expect([powers.length, powers]).toEqual([guild!.num, powers.toSorted((a, b) => b - a)]);
});

// ---------------------------------------------------------------- the result

test('the result of a round has the rewards of the outcome and of the lanes won, and names the best', () => {
  const { guild } = war().self!;
  const result = { round: 1, myGuild: guild!, enemyGuild: war().enemy!.guild!, battleResult: BattleResult.Win };
  // Opens the popup with the given changes to a won round and returns its rewards as pairs of code
  // and amount.
  const open = (args: Partial<ResultPopupArgs>) => {
    const view = openView(GuildWarResultPopup, { ...result, score: [2, 1], ...args });
    return view['rewards'].items.map(thing => [thing!.code, thing!.num]);
  };
  const { Gold, GuildCoin } = CurrencyType;
  // The gold follows the lanes won: 2 lanes give 20000, and 3 lanes give 30000 below. Guild coins
  // follow the outcome, 500 for a win and 200 for a loss.
  expect(open({})).toEqual([
    [GuildCoin, 500],
    [30000019, 2],
    [Gold, 20000],
  ]);
  // Without a lane won there is no gold entry at all, not one with the amount 0.
  expect(open({ battleResult: BattleResult.Lose, score: [0, 3] })).toEqual([[GuildCoin, 200]]);
  expect(open({ battleResult: BattleResult.Draw, score: [3, 0], enemyGuild: undefined }).at(-1)).toEqual([Gold, 30000]);

  // Still shows the last result opened above, the one without an opponent.
  const view = UIMgr.Ins.getView(GuildWarResultPopup)!;
  expect([view.c('enemyName', GameLabel).string, view.g('enemyBestBtn').active]).toEqual(['轮空', false]);
  goToPhase(Account);
  const ask = vi.spyOn(GuildWarProxy.Ins, 'requestMvp');
  // The second round must show the best player from the answer already received, so only one
  // request is counted in the end.
  for (let i = 0; i < 2; i++) {
    press(view.g('ownBestBtn'));
    expect(textsOf(view.g('bestBox'))).toContain('本轮最佳');
    // A press near the corner of the screen, outside the box, puts it away again.
    press({ x: 5, y: 5 });
  }
  expect([textsOf(view.g('bestBox')), ask.mock.calls.length]).toEqual([[], 1]);
});
