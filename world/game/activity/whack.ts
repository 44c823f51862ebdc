import { whackConfig } from '../../../src/activity/festival/whack/sampleWhack';
import {
  bossOf,
  HOLES,
  isHit,
  RatType,
  SIDE,
  type WhackAction,
  type WhackConfig,
  type WhackData,
  type WhackResult,
} from '../../../src/activity/festival/whack/whack';
import type { Thing } from '../../../src/bag/item/ItemTable';
import { EATYE } from '../../../src/data/EATYE';
import { now } from '../../clock';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { inPeriod, offer } from './activity';

/** What rats bring, one after the other. */
// biome-ignore format: a row
const finds: readonly Thing[] = [[1, 2, 2000], [3, 30000002, 1], [3, 30000007, 2], [1, 1, 5], [3, 30000008, 3]];
/** Others come out when there are fewer. */
const RATS = 24;
/** Seconds that a pack is on offer. */
const OFFER = 3600;

const holes = Array.from({ length: HOLES }, (_, i) => i + 1);
const rowOf = (hole: number) => Math.ceil(hole / SIDE);

class Field {
  private readonly rats = new Set(holes.filter(hole => hole % 3));
  private hits = 0;
  readonly progress = { queenProgress: 0, kingProgress: 0, bossDamage: 0 };
  gifts: [id: number, endDt: number][] = [];

  get data(): WhackData {
    const empty = holes.filter(hole => !this.rats.has(hole));
    const giftMap = this.gifts.filter(([, end]) => end > now());
    return { ...this.progress, map: empty.reduce((mask, hole) => mask + 2 ** hole, 0), giftMap };
  }

  /** Each fourth hit goes on along the row, along the column, or both. */
  hit(hole: number): WhackResult {
    this.hits++;
    this.progress.queenProgress++;
    this.progress.kingProgress++;
    const isAlong = (other: number) =>
      (this.hits % 12 !== 8 && rowOf(other) === rowOf(hole)) || (this.hits % 12 !== 4 && (other - hole) % SIDE === 0);
    const struck = this.hits % 4 ? [hole] : [...this.rats].filter(isAlong);
    for (const each of struck) this.rats.delete(each);
    const addMap = holes
      .map(place => ((place * 7 + this.hits * 5) % HOLES) + 1)
      .filter(place => !this.rats.has(place))
      .slice(0, RATS - this.rats.size);
    for (const each of addMap) this.rats.add(each);
    return { thisMap: struck.map((each, i) => [each, finds[(this.hits + i) % finds.length]!]), addMap };
  }

  /** Gives what that brings. Who is beaten leaves a pack. */
  hitBoss({ t_const }: WhackConfig, boss: RatType): readonly Thing[] {
    const { progress } = this;
    const isQueen = boss === RatType.Queen;
    if (++progress.bossDamage < (isQueen ? t_const.queenHp : t_const.kingHp)) return [[1, 2, 3000]];
    progress.bossDamage = 0;
    if (isQueen) progress.queenProgress = 0;
    else progress.kingProgress = 0;
    const pack = isQueen ? 1 : 2;
    this.gifts = [...this.gifts.filter(([id]) => id !== pack), [pack, now() + OFFER]];
    return (isQueen ? t_const.previewA : t_const.previewB) ?? [];
  }
}

/** By activity, until the activities begin anew. */
class Fields {
  readonly fields = new Map<number, Field>();
}

function fieldOf(player: Player, id: number): Field {
  const { fields } = inPeriod(player, Fields);
  const field = fields.get(id) ?? new Field();
  fields.set(id, field);
  return field;
}

function hit(player: Player, field: Field, config: WhackConfig, hole: number) {
  const { data } = field;
  const cost = isHit(config, data, hole) ? charge(player, config.t_const.cost) : undefined;
  if (!cost) return undefined;
  const boss = bossOf(config, data);
  if (boss !== RatType.Normal) return { cost, reward: give(player, field.hitBoss(config, boss)) };
  const info = field.hit(hole);
  return {
    cost,
    reward: give(
      player,
      info.thisMap!.flatMap(([, ...things]) => things),
    ),
    info,
  };
}

function buy(player: Player, field: Field, config: WhackConfig, id: number) {
  const isOffered = field.data.giftMap!.some(([pack]) => pack === id);
  const pack = isOffered && config.t_gifts!.find(({ g_id }) => g_id === id);
  const cost = pack && charge(player, pack.cost);
  if (!cost) return undefined;
  field.gifts = field.gifts.filter(([other]) => other !== id);
  return { cost, reward: give(player, pack.rewards) };
}

const mallets = { [EATYE.Act362]: 30000620, 1362: 30000620, 2362: 30000620, 3362: 30000621 };

for (const [key, mallet] of Object.entries(mallets)) {
  const id = Number(key);
  const config = whackConfig(mallet);
  offer<WhackConfig, WhackData, WhackAction>(id, {
    config,
    baseId: id === EATYE.Act362 ? undefined : EATYE.Act362,
    dataOf: player => fieldOf(player, id).data,
    act(player, action) {
      const field = fieldOf(player, id);
      return 'gid' in action ? buy(player, field, config, action.gid) : hit(player, field, config, action.pos);
    },
  });
}
