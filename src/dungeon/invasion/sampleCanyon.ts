import { sampleRanking } from '../../arena/rank/sampleRanking';
import type { Thing } from '../../bag/item/ItemTable';
import { TimeMgr } from '../../core/time/TimeMgr';
import { EntityType } from '../../data/EntityType';
import { RankType } from '../../data/RankType';
import { HeroModule } from '../../hero/HeroModule';
import type { Sent } from '../../net/message/message';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { CanyonStageState } from './CanyonEnum';
import { CanyonHero } from './CanyonHeroMsg';
import { CanyonModule } from './CanyonModule';
import { CanyonBuffState, CanyonInfo } from './CanyonMsg';

const drops: Thing[] = [
  [EntityType.Currency, 2, 12_000],
  [EntityType.Item, 30000007, 12],
  [EntityType.Item, 30000008, 18],
];
const extDrops: Thing[] = [[EntityType.Currency, 1, 40]];
const magicalDrops: Thing[] = [
  [EntityType.Magic, 110000101, 1],
  [EntityType.Magic, 110000002, 2],
];

const listOf = (things: readonly Thing[]) => ({ entities: things.map(([kind, code, num]) => ({ kind, code, num })) });

/** For previews: somebody in the middle of a run, who has won talents and may choose another one of those `offered`. */
export function sampleCanyon(more: Sent<typeof CanyonInfo> = {}, offered: readonly number[] = []): void {
  const dt = TimeMgr.Ins.serverTime() - 2;
  const buffs = (...ids: number[]) => ids.map(id => ({ id }));
  CanyonModule.Ins.info = ProtoCodec.create(CanyonInfo, {
    cTimes: 1,
    stageId: 7,
    bestStageId: 9,
    status: CanyonStageState.Fighting,
    swept: true,
    sweepAcked: true,
    drops: listOf(drops),
    extDrops: listOf(extDrops),
    magicalDrops: listOf(magicalDrops),
    runRewards: listOf([...drops, ...extDrops, ...magicalDrops]),
    ...more,
  });
  CanyonModule.Ins.setBuffState(
    ProtoCodec.create(CanyonBuffState, {
      choices: offered.length ? [{ buffList: buffs(...offered), dt }] : [],
      buffList: buffs(9101, 9111, 9142),
    }),
  );
  CanyonModule.Ins.mergeHeroes(HeroModule.Ins.heroes.map(hero => ProtoCodec.create(CanyonHero, { hero })));
  sampleRanking(RankType.CanyonWaveRank, 12, 9);
}
