import { TaskProxy } from '../../bag/task/TaskProxy';
import type { TaskVo } from '../../bag/task/TaskVo';
import { toast } from '../../core/open/toast';
import { LackTipType } from '../../data/LackTipType';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { TipsDialogArgs } from '../../ui/common/dialog/CommonTipsDialog';
import { whenConfirmed } from '../../ui/common/dialog/whenConfirmed';
import { orderPrice } from './orderPrice';

/** From so many stars on the player is asked twice. */
const PRECIOUS = 5;

/** The player would rather have another order in its place, and pays for that. */
export function askOtherOrder({ code, isDone, config }: TaskVo): void {
  if (isDone) {
    toast.show('悬赏已完成，无需更换');
    return;
  }
  const cost = orderPrice();
  if (!EntityFactory.Ins.checkCost(cost, true, LackTipType.Panel)) return;
  const refresh = () => TaskProxy.Ins.sendOrderRefresh(code);
  const askAgain = () => ask({ message: '这是一份五星悬赏，确定要更换吗？', source: 'FishingBountyPrecious' }, refresh);
  ask(
    { cost, prefixText: '是否确定消耗', actionText: '，更换该悬赏？', source: 'FishingBountyItem' },
    (config.star ?? 0) >= PRECIOUS ? askAgain : refresh,
  );
}

function ask(question: TipsDialogArgs, run: () => void): void {
  whenConfirmed({ ...question, cb: true }, run);
}
