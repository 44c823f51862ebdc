import type { Thing } from '../../../src/bag/item/ItemTable';
import { EntityType } from '../../../src/data/EntityType';
import { SummonPoolType } from '../../../src/data/SummonPoolType';
import { SummonMsg } from '../../../src/hero/summon/SummonMsg';
import { SummonTable } from '../../../src/hero/summon/SummonTable';
import { DAY, midnight } from '../../clock';
import { filled, thingsIn } from '../../tables/filled';
import { Deed, did } from '../deeds';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give, joined } from '../things';

const REFUSED = { err: 1 };
/** Of the client's error texts. */
const TOO_FEW_ITEMS = 10006;

const { Hero, Item } = EntityType;

/** What comes out, draw after draw, and then again from the beginning. There is a splendid hero among any ten. */
const prizes: readonly Thing[] = [
  [Hero, 41000409, 1],
  [Item, 30800304, 5],
  [Item, 30000002, 10],
  [Hero, 41000110, 1],
  [Item, 30800206, 5],
  [Item, 30000013, 1],
  [Hero, 41000001, 1],
  [Item, 30000007, 10],
  [Item, 30800301, 5],
  [Item, 30801050, 2],
  [Hero, 41000401, 1],
  [Item, 30000014, 1],
  [Hero, 41000010, 1],
  [Item, 30800401, 5],
  [Item, 30000002, 10],
  [Hero, 41000206, 1],
  [Item, 30000022, 20],
  [Item, 30800409, 5],
  [Item, 30800109, 5],
  [Hero, 41000304, 1],
];

class Summons {
  draws = 0;
}

class SummonsToday {
  draws = 0;
  freeTimes = 1;
}

const infoOf = (player: Player) => {
  const { freeTimes, draws } = player.today(SummonsToday);
  return {
    kind: SummonPoolType.High,
    freeTimes,
    nextFreeTime: freeTimes ? 0 : midnight() + DAY,
    hTimes: player.get(Summons).draws,
    limitTimes: draws,
  };
};

export const summons = answers(SummonMsg, {
  summonGet: ({ kind }, player) => (kind === SummonPoolType.High ? { info: infoOf(player) } : {}),
  summonGetAll: (_request, player) => ({ infos: [infoOf(player)] }),
  summon({ summonId }, player) {
    const row = filled(SummonTable).get(summonId);
    if (row?.kind !== SummonPoolType.High) return REFUSED;
    const { drawCount } = row;
    const [past, today] = [player.get(Summons), player.today(SummonsToday)];
    const isFree = drawCount === 1 && today.freeTimes > 0;
    const pay = (column: 'cost' | 'altCost') => charge(player, thingsIn(SummonTable, summonId, column));
    const cost = isFree ? {} : (pay('cost') ?? pay('altCost'));
    if (!cost) return { err: TOO_FEW_ITEMS };
    if (isFree) today.freeTimes--;
    today.draws += drawCount;
    const rewards = Array.from({ length: drawCount }, () => {
      return give(player, [prizes[past.draws++ % prizes.length]!]);
    });
    did(player, Deed.HeroSummoned, drawCount);
    const drawItems = rewards.flatMap(({ heros = [], items = [] }) => [
      ...heros.map(({ code = 0 }) => ({ kind: Hero, code, num: 1 })),
      ...items,
    ]);
    return { reward: joined(rewards), cost, drawItems, info: infoOf(player) };
  },
});
