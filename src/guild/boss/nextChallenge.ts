import { BagModule } from '../../bag/BagModule';
import { readJson } from '../../core/base/readJson';
import { ConfigUtil } from '../../core/config/ConfigUtil';
import { EntityType } from '../../data/EntityType';
import { FeatureId } from '../../data/FeatureId';
import type { CostEntityList } from '../../net/entity/CostEntityList';
import type { Cost } from '../../ui/common/button/ColorCostBtn';
import { GuildModule } from '../GuildModule';

/** 讨伐令: it pays for a challenge when all purchases of the day are made. */
export const TICKET = 30000184;

/** How the player comes to the next challenge. */
export enum ChallengeBy {
  /** One is left, free or bought. */
  Left = 0,
  Purchase = 1,
  Ticket = 2,
  /** Not before tomorrow. */
  Nothing = 3,
}

interface NextChallenge {
  by: ChallengeBy;
  /** Of the next purchase. */
  price?: CostEntityList;
  /** How many of today's challenges are used. */
  count: string;
  /** On the button: what it costs, or some words. */
  cost: Cost | string;
}

export function nextChallenge(): NextChallenge {
  const { num = 0, boughtCount = 0 } = GuildModule.Ins.boss.bossInfo ?? {};
  const config = ConfigUtil.getConfig<string>('guildBossChallengeNum');
  const [free = 0, purchases = 0] = readJson<number[]>(config, 'guildBossChallengeNum') ?? [];
  const tickets = BagModule.Ins.itemCount(TICKET);
  const canBuy = boughtCount < purchases;
  const price = ConfigUtil.getBuyCost(FeatureId.GuildTranscript, boughtCount)?.costs;
  const used = boughtCount ? free + boughtCount - num : Math.max(0, free - num);

  const by = () => {
    if (num) return ChallengeBy.Left;
    if (canBuy) return ChallengeBy.Purchase;
    return tickets ? ChallengeBy.Ticket : ChallengeBy.Nothing;
  };
  const cost = () => {
    if (num && !boughtCount) return '免费';
    if (!canBuy && tickets) return { kind: EntityType.Item, code: TICKET, num: tickets };
    if (num) return '继续挑战';
    return (canBuy && price?.entites.first()) || '挑战次数不足';
  };
  return { by: by(), price, count: `${used}/${free + purchases + tickets}`, cost: cost() };
}
