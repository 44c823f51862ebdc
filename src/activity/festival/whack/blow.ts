import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import {
  BOSS_HOLE,
  BOSS_HOLES,
  bossOf,
  isEmpty,
  RatType,
  SIDE,
  type WhackConfig,
  type WhackData,
  type WhackResult,
} from './whack';

export enum LineWay {
  Row = 0,
  Column = 1,
  Cross = 2,
}

export interface Hit {
  hole: number;
  rewards: readonly Thing[];
  /** Whoever was there is gone. */
  falls: boolean;
  /** Then another rat looks out of the same hole. */
  returns: boolean;
}

/** What a hit has changed. */
export interface Blow {
  /** Of the hole that was tapped; or of queen or king, who may be the one of the next. */
  hit: Hit;
  isBoss: boolean;
  /** It went on along a line. */
  line?: { way: LineWay; hits: readonly Hit[] };
  /** Where else a new rat comes. */
  rising: readonly number[];
  /** Queen or king comes. */
  bossRises: boolean;
  /** Seconds that this takes longer than usual. */
  extra: number;
}

/** `before` is the data that the player has seen, `things` is all that the hit has brought. */
export function blowOf(
  config: WhackConfig,
  before: WhackData,
  now: WhackResult,
  tapped: number,
  things: readonly Thing[],
): Blow {
  const [boss, nextBoss] = [bossOf(config, before), bossOf(config, now)];
  const bossRises = nextBoss !== RatType.Normal && nextBoss !== boss;
  const added = listOf(now.addMap);
  const hits = listOf(now.thisMap).map(([hole, ...rewards]): Hit => {
    const returns = added.includes(hole);
    return { hole, rewards, returns, falls: returns || isEmpty(now, hole) };
  });
  const isBoss = !hits.length;
  const bossHit: Hit = { hole: BOSS_HOLE, rewards: things, falls: boss !== nextBoss, returns: bossRises };
  const hit = isBoss ? bossHit : (hits.find(({ hole }) => hole === tapped) ?? hits[0]!);
  const others = hits.filter(other => other !== hit);
  // the middle of the field is seen again when queen or king has gone
  const isHidden = (hole: number) => (isBoss || nextBoss !== RatType.Normal) && BOSS_HOLES.includes(hole);
  return {
    hit,
    isBoss,
    line: others.length ? { way: wayOf(hit, others), hits: others } : undefined,
    rising: added.filter(hole => !isHidden(hole) && !hits.some(other => other.hole === hole)),
    bossRises,
    extra: bossRises ? (isBoss ? 2 : 1) : 0,
  };
}

function wayOf({ hole }: Hit, others: readonly Hit[]): LineWay {
  const rowOf = (place: number) => Math.ceil(place / SIDE);
  const inRow = others.some(other => rowOf(other.hole) === rowOf(hole));
  const inColumn = others.some(other => (other.hole - hole) % SIDE === 0);
  if (inRow && inColumn) return LineWay.Cross;
  return inRow ? LineWay.Row : LineWay.Column;
}
