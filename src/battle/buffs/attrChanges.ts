import { listOf } from '../../core/base/readJson';
import type { TriggerType } from '../../data/TriggerType';
import type { AttrChange, BattleUnit } from '../world/BattleUnit';
import type { BuffHandler } from '../world/BuffHandler';
import type { BuffInstance } from '../world/BuffInstance';
import { newRes, postRes } from '../world/results';
import type { ConditionArgs } from '../world/TriggerCondition';
import { checkTrigger, unitInQuestion } from '../world/triggerConditions';

/** Raises an attribute by `amount`, or with -1 lowers it: which one and how, its kind tells. */
export const attrChange = (sign: 1 | -1): BuffHandler<AttrChange> => ({
  onAdd(holder, buff) {
    buff.handlerData = change(holder, buff.kind, sign * buff.cfg.amount);
    return true;
  },
  onRemove(holder, { handlerData }) {
    if (handlerData) holder.undoAttr(handlerData);
  },
});

/**
 * `[1501, [12, 1, 500, 0, 2000]]`: a fifth more attack as long as less than half of the life is left. Each event that
 * the condition waits for decides anew.
 */
export const conditionalAttr: BuffHandler<AttrChange> = {
  onAdd(holder, buff, world) {
    const event = eventOf(buff);
    if (event) world.triggers.subscribe(event, holder, buff);
    return event > 0;
  },
  onTrigger(holder, other, buff, world, event) {
    const [code, condition] = buff.args as [number, ConditionArgs];
    if (!unitInQuestion(holder, other, condition, world, event)) return;
    const { life } = holder;
    if (checkTrigger(holder, other, condition, world, event))
      buff.handlerData ??= change(holder, code, Number(condition[4]) || 0);
    else stop(holder, buff);
    if (holder.life !== life) postRes(newRes(holder), world);
  },
  onRemove(holder, buff, world) {
    stop(holder, buff);
    world.triggers.unsubscribe(eventOf(buff), buff);
  },
};

const eventOf = ({ args: [, condition] }: BuffInstance): TriggerType => Number(listOf(condition as number[])[0] ?? 0);

function stop(holder: BattleUnit, buff: BuffInstance<AttrChange>): void {
  if (buff.handlerData) holder.undoAttr(buff.handlerData);
  buff.handlerData = undefined;
}

/** The attribute is the code modulo 500. Codes from 1500 and 2500 on change it by ten-thousandths, others by points. */
function change(holder: BattleUnit, code: number, amount: number): AttrChange {
  const isShare = code % 1000 >= 500;
  return holder.changeAttr(code % 500, isShare ? 0 : amount, isShare ? amount / 10_000 : 0);
}
