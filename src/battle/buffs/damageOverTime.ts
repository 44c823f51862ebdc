import { AttrId } from '../../data/AttrId';
import { CastSource } from '../BattleViewEnum';
import { defenceShare } from '../world/amounts';
import type { BattleUnit } from '../world/BattleUnit';
import type { BattleWorld } from '../world/BattleWorld';
import type { BuffHandler } from '../world/BuffHandler';
import type { BuffInstance } from '../world/BuffInstance';
import { CastContext } from '../world/CastContext';
import { afterHurt } from '../world/hurt';
import { newRes, postRes } from '../world/results';
import { giverOf } from './giverOf';

/** Takes the same life each round, `amount` per mille of the attack that the giver had when it came. */
export const damageOverTime: BuffHandler = {
  onAdd(holder, buff, world, cast) {
    const giver = giverOf(world, cast);
    if (giver) {
      const share = 1 - defenceShare(giver, holder);
      buff.value = Math.ceil(giver.getAttr(AttrId.Atk) * buff.cfg.amount * share * 0.001);
    }
    return true;
  },
  onRoundEnd: (holder, buff, world) => takeLife(holder, buff, buff.value, world),
};

/** Neither shields nor guards see it. `ended` are buffs that go with it. */
export function takeLife(
  holder: BattleUnit,
  { kind }: BuffInstance,
  amount: number,
  world: BattleWorld,
  ended?: number[],
): void {
  const record = newRes(holder);
  record.buffValues = [{ kind, value: 0 - amount }];
  record.buffDel = ended;
  holder.addAttr(AttrId.Life, -amount);
  postRes(record, world);
  afterHurt(holder, -amount, world, new CastContext(CastSource.BUFF, amount));
}
