import { drawItem } from '../../../src/activity/draw/drawItem';
import type { LotteryConfig, LotteryDraw } from '../../../src/activity/draw/rings/lottery';
import {
  magnet,
  sampleHunt,
  sampleLottery,
  sampleRingHunt,
  sampleTagDraw,
} from '../../../src/activity/draw/rings/sampleRings';
import {
  type TagDrawAction,
  type TagDrawConfig,
  type TagDrawData,
  TagDrawGoalState,
  TagDrawItemType,
  TagDrawStep,
  type TagPrize,
} from '../../../src/activity/draw/rings/tagDraw';
import type { HuntConfig, HuntData, RingHuntConfig } from '../../../src/activity/draw/rings/treasureHunt';
import type { Thing } from '../../../src/bag/item/ItemTable';
import { EATYE } from '../../../src/data/EATYE';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { inPeriod, offer } from './activity';

class Draws {
  lottery = 0;
  hunts = 0;
  ringHunts = 0;
}

const drawsOf = (player: Player) => inPeriod(player, Draws);

/** The prizes come in turn, though not in the order in which they lie. */
const turn = (draw: number, prizes: number) => (draw * 7) % prizes;

/** Draws so often, and tells which prizes were won. */
function drawn(
  player: Player,
  price: Thing,
  count: number,
  next: () => readonly [id: number, rewards: readonly Thing[]],
) {
  const cost = charge(player, [price], count);
  if (!cost) return undefined;
  const won = Array.from({ length: count }, next);
  const things = won.flatMap(([, rewards]) => rewards);
  return { cost, reward: give(player, things), info: { bingo: won.map(([id]) => id) } };
}

offer<LotteryConfig, object, LotteryDraw>(EATYE.Act15, {
  config: sampleLottery,
  dataOf: () => ({}),
  act(player, { count }) {
    const draws = drawsOf(player);
    return drawn(player, magnet, count, () => {
      const [id, , rewards] = sampleLottery[1][turn(draws.lottery++, 12)]!;
      return [id, rewards];
    });
  },
});

/** When the luck meter is full, the grand prize comes. */
offer<HuntConfig, HuntData, { count: number }>(EATYE.Act22, {
  config: sampleHunt,
  dataOf: player => ({ hTimes: drawsOf(player).hunts }),
  act(player, { count }) {
    const draws = drawsOf(player);
    const [, rows] = sampleHunt;
    const grand = rows.at(-1)!;
    return drawn(player, drawItem, count, () => {
      const hunt = ++draws.hunts;
      const [id, , rewards] = hunt % grand[3]! ? rows[turn(hunt, 10)]! : grand;
      return [id, rewards];
    });
  },
});

offer<RingHuntConfig, object, { num: number }>(EATYE.Act367, {
  config: sampleRingHunt,
  dataOf: () => ({}),
  act(player, { num }) {
    const draws = drawsOf(player);
    return drawn(player, drawItem, num, () => {
      const { index, rewards } = sampleRingHunt.rewardPool[turn(draws.ringHunts++, 10)]!;
      return [index, rewards];
    });
  },
});

// ---------------------------------------------------------------- the wheel

/** A limited prize comes with each twentieth draw as long as there are some, the big reward with each fiftieth. */
const LIMITED = 20;
const BIG = 50;
/** Of each limited prize. */
const STOCK = 3;

class Wheel {
  total = 0;
  readonly claimed = new Set<number>();
  readonly given: number[] = [];
}

const wheelOf = (player: Player) => inPeriod(player, Wheel);

const [bigReward, ...onWheel] = sampleTagDraw.t_items;
const common = onWheel.filter(({ kind }) => kind === TagDrawItemType.Common);
const stockOf = ({ kind }: TagPrize) =>
  kind === TagDrawItemType.Only ? 1 : kind === TagDrawItemType.Limit ? STOCK : 0;

function nextPrize(wheel: Wheel): TagPrize {
  const draw = ++wheel.total;
  if (draw % BIG === 0) return bigReward!;
  const left = onWheel.find(prize => stockOf(prize) > wheel.given.filter(id => id === prize.itemid).length);
  if (draw % LIMITED || !left) return common[turn(draw, common.length)]!;
  wheel.given.push(left.itemid);
  return left;
}

function goalState({ total, claimed }: Wheel, cnt: number): TagDrawGoalState {
  if (claimed.has(cnt)) return TagDrawGoalState.Received;
  return total < cnt ? TagDrawGoalState.Undone : TagDrawGoalState.CanClaim;
}

offer<TagDrawConfig, TagDrawData, TagDrawAction>(EATYE.Act413, {
  config: sampleTagDraw,
  dataOf(player) {
    const wheel = wheelOf(player);
    return {
      totalCount: wheel.total,
      remain: LIMITED - (wheel.total % LIMITED),
      limitItems: onWheel
        .filter(({ kind }) => kind === TagDrawItemType.Limit)
        .map(({ itemid }) => ({ item: itemid, remain: STOCK - wheel.given.filter(id => id === itemid).length })),
      goalStates: sampleTagDraw.t_goals.map(({ cnt }) => ({ cnt, state: goalState(wheel, cnt) })),
    };
  },
  act(player, action) {
    const wheel = wheelOf(player);
    if (action.id === TagDrawStep.Claim) {
      const { cnt } = action;
      if (goalState(wheel, cnt) !== TagDrawGoalState.CanClaim) return undefined;
      wheel.claimed.add(cnt);
      return { reward: give(player, sampleTagDraw.t_goals.find(goal => goal.cnt === cnt)!.rewards) };
    }
    const count = action.id === TagDrawStep.Ten ? 10 : 1;
    const cost = charge(player, [drawItem], count);
    if (!cost) return undefined;
    const won = Array.from({ length: count }, () => nextPrize(wheel));
    return {
      cost,
      reward: give(
        player,
        won.flatMap(({ reward }) => reward),
      ),
      info: { wonItems: won.map(({ itemid }) => itemid), bigWin: Number(won.includes(bigReward!)) },
    };
  },
});
