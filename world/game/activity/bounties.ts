import {
  type BountyClaim,
  type BountyConfig,
  type BountyData,
  type BountyPick,
  bountyState,
} from '../../../src/activity/task/bounty/bounties';
import { sampleBounties, sampleRoundBounty } from '../../../src/activity/task/bounty/sampleBounties';
import { EATYE } from '../../../src/data/EATYE';
import { Deed, onDeed } from '../deeds';
import type { Player } from '../server/Player';
import { give } from '../things';
import { inPeriod, offer, tellData } from './activity';

/** How far a player is with one. */
class Bounty {
  /** Its place, from 1; 0 before they have one. */
  kind = 0;
  round = 0;
  amount = 0;
  readonly claimed = new Set<number>();
}

class ChosenBounty extends Bounty {}
class OpeningBounty extends Bounty {}

/** What counts for each kind. */
const chosenDeeds = [Deed.HeroSummoned, Deed.TalismanPointsGained, Deed.IngotsSpent];

const chosen = (player: Player) => inPeriod(player, ChosenBounty);
const opening = (player: Player) => inPeriod(player, OpeningBounty);

onDeed((player, deed, num) => {
  const place = chosenDeeds.indexOf(deed);
  if (place >= 0 && chosen(player).kind === place + 1) count(EATYE.Act352, player, chosen(player), num);
  if (deed !== Deed.WaveWon) return;
  opening(player).kind = 1;
  count(EATYE.Act405, player, opening(player), num);
});

function count(id: EATYE, player: Player, bounty: Bounty, num: number): void {
  bounty.amount += num;
  tellData(id, player);
}

function offerBounty<Config extends BountyConfig>(
  id: EATYE,
  config: Config,
  bountyOf: (player: Player) => Bounty,
): void {
  const [kinds, , limits] = config;
  const tasksOf = ({ kind }: Bounty) => kinds[kind - 1]?.[1] ?? [];

  const dataOf = (player: Player): BountyData => {
    const bounty = bountyOf(player);
    const { kind, round, amount, claimed } = bounty;
    const tasks = tasksOf(bounty);
    const roundsBefore = Math.min(round, (limits[kind - 1] ?? 0) - 1);
    const key = amount - roundsBefore * (tasks.at(-1)?.[1][0] ?? 0);
    return {
      bountyId: kind,
      tasks: tasks.map(([code]) => ({ code, key, received: claimed.has(code) })),
      round,
      accumulated: amount,
    };
  };

  /** After the last one the next round begins. */
  const claim = (player: Player) => {
    const bounty = bountyOf(player);
    if (!bountyState(config, dataOf(player), bounty.kind - 1).canClaim) return undefined;
    const { claimed } = bounty;
    const left = tasksOf(bounty).filter(([code]) => !claimed.has(code));
    const [code, , rewards] = left[0]!;
    claimed.add(code);
    if (left.length === 1 && ++bounty.round < limits[bounty.kind - 1]!) claimed.clear();
    return { reward: give(player, rewards) };
  };

  offer<Config, BountyData, Partial<BountyPick & BountyClaim>>(id, {
    config,
    dataOf,
    act(player, { id: kind }) {
      if (!kind) return claim(player);
      const bounty = bountyOf(player);
      if (bounty.kind || !kinds[kind - 1]) return undefined;
      bounty.kind = kind;
      return {};
    },
  });
}

offerBounty(EATYE.Act352, sampleBounties, chosen);
offerBounty(EATYE.Act405, sampleRoundBounty, opening);
