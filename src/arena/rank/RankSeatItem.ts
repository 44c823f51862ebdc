import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { RankMedals } from '../../data/GameConst';
import { RankType } from '../../data/RankType';
import type { RankEntry } from '../../net/records/RankEntry';
import { BaseItem } from '../../ui/list/BaseItem';
import { RankKeyTitles } from './RankTabConfig';

const PLAIN_PLACE = ResPath.iconPath('rank/plain');

/** One place of a ranking, taken or free. Its prefab binds the parts that it has to the methods below. */
@RegisterClass('RankSeatItem')
export class RankSeatItem extends BaseItem<{ info?: RankEntry; rankType: RankType }> {
  private get rank(): number {
    return this.data.info?.rank ?? 0;
  }

  medal() {
    return { source: RankMedals[this.rank] ?? PLAIN_PLACE, active: this.rank > 0 };
  }

  /** Medals have it on them. */
  place() {
    return { string: String(this.rank), active: this.rank > 0 && !RankMedals[this.rank] };
  }

  unranked() {
    return { string: '暂无排名', active: !this.rank };
  }

  /** Doesn't react. */
  head() {
    const base = this.data.info?.playerBaseInfo;
    return { data: { base, clickHandler() {} }, active: base !== undefined };
  }

  owner() {
    const { info, rankType } = this.data;
    const owner = rankType === RankType.GuildRank ? info?.guildBrief : info?.playerBaseInfo;
    return { string: info ? (owner?.name ?? '') : '虚席以待' };
  }

  keyTitle() {
    return { string: RankKeyTitles[this.data.rankType] ?? '' };
  }

  key() {
    return { string: String(this.data.info?.key ?? 0) };
  }

  keyLine() {
    return { string: `${this.keyTitle().string}:${this.key().string}` };
  }
}
