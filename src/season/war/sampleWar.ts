import { TimeMgr } from '../../core/time/TimeMgr';
import { BattleResult } from '../../data/BattleEnum';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { BattleReport } from '../../net/records/BattleReport';
import { RoleModule } from '../../player/RoleModule';
import { MatchResult } from './QualifyingEnum';
import { QualifyingModule } from './QualifyingModule';
import { SPlayer } from './QualifyingMsg';

const names = ['云中客', '逍遥散人', '一个名字特别特别长的玩家'];

const heroes = (first: number) =>
  [0, 1, 2, 3, 4].map(i => ({ code: 41000401 + ((first + i) % 5), level: 40 + i, pos: i + 1, star: 4, power: 12_345 }));

/** Won and lost, as the one who has challenged and as the other. */
export const sampleReports = (): BattleReport[] =>
  Array.from({ length: 6 }, (_, i) => {
    const own = { roleId: RoleModule.Ins.info?.roleId ?? 1, name: '道友', level: 42, avatar: 'hero/head_1003' };
    const other = { roleId: 7 + i, name: names[i % names.length], level: 40 + i, avatar: `hero/head_${1005 + i}` };
    const [attacker, defender] = i % 4 > 1 ? [other, own] : [own, other];
    return ProtoCodec.create(BattleReport, {
      battleTime: TimeMgr.Ins.serverTime() - 3600 * (6 - i),
      battleResult: i % 2 ? BattleResult.Lose : BattleResult.Win,
      attacker,
      attackerScore: JSON.stringify({ tierLv: 5 + (i % 3) }),
      attackerHeroes: heroes(i),
      defender,
      defenderScore: JSON.stringify({ tierLv: 6 }),
      defenderHeroes: heroes(i + 2),
    });
  });

/** For previews: in the middle of a promotion, with something to claim. */
export function sampleWar(): void {
  Object.assign(QualifyingModule.Ins.zones, { areaId: 2, areaCount: 3 });
  QualifyingModule.Ins.updateInfo(
    ProtoCodec.create(SPlayer, {
      level: 7,
      hLevel: 7,
      score: 123_456,
      todayChallenges: 3,
      leftChallenges: 2,
      dailyRewardIds: [1],
      tierRewardIds: [1],
      records: sampleReports(),
      incomeTime: TimeMgr.Ins.serverTime() - 5 * 3600,
      promoteResults: [MatchResult.Succ, MatchResult.Fail],
      cRank: 12,
    }),
  );
}
