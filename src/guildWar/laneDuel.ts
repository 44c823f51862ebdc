import { TimeMgr } from '../core/time/TimeMgr';
import { BattleResult } from '../data/BattleEnum';
import type { PlayerBrief } from '../net/records/PlayerBrief';
import type { LaneType } from './GuildWarConst';
import { GuildWarModule } from './GuildWarModule';
import type { SFight, SWarSide } from './GuildWarMsg';
import { isOwnFighter } from './ownFighter';

const { Win, Lose, Draw } = BattleResult;

/** A victory costs one, a defeat all that are left. */
const LIVES = 3;
/** Seconds for which a fight stays on show. */
const SHOWN = 5;

export interface LaneDuel {
  /** Of all who stand on the lane together. */
  ownLives: number;
  enemyLives: number;
  /** The fight on show: the latest one, or the next. */
  own?: PlayerBrief;
  enemy?: PlayerBrief;
  /** For the own guild; nothing until it is over. */
  result?: BattleResult;
}

const livesOf = (side: SWarSide | undefined, lane: LaneType) =>
  LIVES * (side?.routes?.find(({ index }) => index === lane)?.units?.length ?? 0);

function resultOf({ battleResult }: SFight, isAttacker: boolean): BattleResult {
  if (battleResult === Draw) return Draw;
  return isAttacker === (battleResult === Win) ? Win : Lose;
}

/** How a lane stands while it fights: what both guilds have left there, and who fights whom. */
export function laneDuel(lane: LaneType, now = TimeMgr.Ins.serverTime()): LaneDuel {
  const war = GuildWarModule.Ins;
  const duel: LaneDuel = { ownLives: livesOf(war.self, lane), enemyLives: livesOf(war.enemy, lane) };
  let [own, enemy] = [LIVES, LIVES]; // of the two who fight
  for (const fight of war.getLaneResult(lane)?.records ?? []) {
    const { attackerId, defenderId, time } = fight;
    const isAttacker = isOwnFighter(attackerId);
    const result = resultOf(fight, isAttacker);
    if (time < now) {
      duel.ownLives -= result === Lose ? own : 1;
      duel.enemyLives -= result === Win ? enemy : 1;
      own = result === Lose ? LIVES : own - 1;
      enemy = result === Win ? LIVES : enemy - 1;
    }
    if (time + SHOWN < now) continue;
    duel.own = war.getPlayer(isAttacker ? attackerId : defenderId);
    duel.enemy = war.getPlayer(isAttacker ? defenderId : attackerId);
    if (time <= now) duel.result = result;
    break;
  }
  return duel;
}
