import { RedDotKey } from '../../data/RedDotKey';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import type { HighPVPModule } from './HighPVPModule';
import { HighPVPModuleEventType } from './HighPVPModuleEventType';
import type { ChampionSeat, LikeAnswer, LikeRecord, SeasonHistory } from './HighPVPMsg';
import { HighPVPProxy } from './HighPVPProxy';
import { KeptAnswer } from './KeptAnswer';

/** Seconds for which it holds. */
const HISTORY = 119;
/** There are as many champions in a season. */
const LIKES = 3;

/** The three best of each season, and whom of them the player likes. */
export class PastChampions {
  private history?: KeptAnswer<SeasonHistory>;
  likeRecords: readonly LikeRecord[] = [];

  constructor(private readonly championship: HighPVPModule) {}

  clear(): void {
    this.history = undefined;
    this.likeRecords = [];
  }

  get seasonHistory(): SeasonHistory | undefined {
    return this.history?.answer;
  }

  /** 0 before there was any. */
  get latestSeason(): number {
    return Math.max(0, ...(this.seasonHistory?.seasons ?? []).map(({ season }) => season));
  }

  /** The best first. */
  seatsIn(season: number): (ChampionSeat & { player?: PlayerBrief })[] {
    const { seasons = [], players = [] } = this.seasonHistory ?? {};
    const seats = seasons.find(each => each.season === season)?.seats ?? [];
    return seats
      .map(({ rankNo, roleId, likeNum }) => ({
        rankNo,
        roleId,
        likeNum,
        player: players.find(each => each.roleId === roleId),
      }))
      .sort((a, b) => a.rankNo - b.rankNo);
  }

  /** It comes with `SeasonHistoryChanged`, at once if it is known. */
  requestSeasonHistory(): void {
    if (this.history?.isFresh) this.championship.emit(HighPVPModuleEventType.SeasonHistoryChanged);
    else HighPVPProxy.Ins.getSeasonHistory();
  }

  onSeasonHistory(answer: SeasonHistory): void {
    this.history = new KeptAnswer(answer, HISTORY);
    RedDotMgr.Ins.refreshDot(RedDotKey.HighPvpRewards);
    this.championship.emit(HighPVPModuleEventType.SeasonHistoryChanged);
  }

  // ---------------------------------------------------------------- likes

  hasLiked(roleId: number, season: number): boolean {
    return this.likesIn(season).includes(Number(roleId));
  }

  /** Whom the player likes of that season's champions. */
  private likesIn(season: number): number[] {
    const records = this.likeRecords.filter(record => record.season === season);
    return records.flatMap(({ likes }) =>
      (likes?.getKeys(false).toArray() ?? []).filter(roleId => likes!.getByKey(roleId)),
    );
  }

  like(roleId: number, season: number): void {
    HighPVPProxy.Ins.like({ roleId, count: 1, season });
  }

  onLike({ likeNums, likeRecords = [] }: LikeAnswer, season: number): void {
    this.likeRecords = likeRecords;
    const champions = this.seasonHistory?.seasons?.find(each => each.season === season);
    const seat = champions?.seats?.find(({ roleId }) => roleId === likeNums?.firstKey());
    if (seat) seat.likeNum = likeNums!.first() ?? 0;
    RedDotMgr.Ins.refreshDot(RedDotKey.HighPvpRewards);
    this.championship.emit(HighPVPModuleEventType.Liked, likeNums);
  }

  /** The player may still like champions of the latest season. */
  isLikeLeft(): boolean {
    const season = this.latestSeason;
    return season > 0 && this.likesIn(season).length < LIKES;
  }
}
