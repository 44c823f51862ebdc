import { BtnColor } from '../data/BtnColor';
import { CommonTipsDialog } from '../ui/common/dialog/CommonTipsDialog';
import { whenConfirmed } from '../ui/common/dialog/whenConfirmed';
import type { BossEvent } from './BossEvent';

/** For a challenge that isn't free. Who can't pay is told so. */
export function askToBuyTry({ price, rules }: BossEvent, strike: () => void): void {
  if (!price) return;
  const question = {
    cost: price.entites.toArray().map(({ kind, code, num }) => [kind, code, num] as const),
    actionText: `，再挑战一次${rules.name}？`,
    cb: true,
    source: `bossPurchase${rules.feature}`,
    btnPresets: { confirm: { ...CommonTipsDialog.CONFIRM, color: BtnColor.YELLOW } },
  };
  whenConfirmed(question, () => {
    if (price.checkCost(true)) strike();
  });
}
