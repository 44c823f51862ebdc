import type { RankType } from '../../data/RankType';
import { drivers } from '../../engine/drivers';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { RankEntry } from '../../net/records/RankEntry';
import { RankModule } from './RankModule';
import type { RankListR } from './RankMsg';

const names = ['云中客', '逍遥散人', '一个名字特别特别长的玩家'];

const clockSeconds = () => Math.floor(drivers.clock.now() / 1000);

/**
 * For previews: the first one has reached `best`, each other one a little less, and the player `own`. A list that was
 * asked for long ago stays only where no server has a newer one.
 */
export function sampleRanking(
  rankType: RankType,
  best: number,
  own: number,
  { rankSubType = 0, askedAt = clockSeconds() } = {},
): void {
  const ranks = Array.from({ length: 30 }, (_, i) =>
    ProtoCodec.create(RankEntry, {
      rank: i + 1,
      key: Math.max(1, best - i),
      playerBaseInfo: { roleId: 100_900 + i, name: names[i % 3], level: 90 - i, avatar: `hero/head_${1001 + i}` },
      additionInfo: JSON.stringify({ power: 9_876_543 - 100_000 * i }),
    }),
  );
  const answer = { err: 0, ranks, selfEntry: ProtoCodec.create(RankEntry, { ...ranks[0], rank: 0, key: own }) };
  RankModule.Ins.onRankReply(answer as unknown as RankListR, [{ rankType, rankSubType }, askedAt]);
}
