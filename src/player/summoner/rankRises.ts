import { riseOf, striped } from '../../hero/growth/riseRows';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { RiseRow } from '../../ui/common/attr/UpArrowLabel';
import { SummonerRankRules } from './SummonerRankRules';
import { SummonerRankTable } from './summonerTables';

/** What the step from that rank to the next one makes of the player's own figure. Attributes keep their places. */
export function rankRises(rank: number): RiseRow[] {
  const { levelCapOfRank } = SummonerRankRules;
  const attrsOf = (grade: number) => SummonerRankTable.get(grade)?.attrs ?? [];
  const before = attrsOf(rank);
  return striped([
    { name: '阶级：', leftAttr: rank, rightAttr: rank + 1 },
    { name: '等级上限：', leftAttr: levelCapOfRank(rank), rightAttr: levelCapOfRank(rank + 1) },
    ...attrsOf(rank + 1).map(([id, value], i) =>
      riseOf(id, EntityConfigUtil.attrValue(id, before[i]?.[1], 0), EntityConfigUtil.attrValue(id, value, 0)),
    ),
  ]);
}
