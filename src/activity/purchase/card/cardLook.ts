import { BtnColor } from '../../../data/BtnColor';
import { EATYE } from '../../../data/EATYE';
import { Switch } from '../../../data/SwitchKey';
import { SDKMgr } from '../../../platform/SDKMgr';
import { PayGoodsModule } from '../../../player/recharge/PayGoodsModule';
import type { ColorBtn } from '../../../ui/common/button/ColorBtn';
import type { Card } from './cards';

/** Its price, and once it is bought, whether today's reward waits. */
export function showCardButton(
  button: ColorBtn,
  { goodsId, isActive, isClaimed }: Card,
  [dueText, dueColor]: readonly [text: string, color: BtnColor],
): void {
  const price = PayGoodsModule.Ins.priceText(goodsId);
  const [text, color] = isActive
    ? isClaimed
      ? ['已领取', BtnColor.GRAY]
      : [dueText, dueColor]
    : [price || '购买', price ? BtnColor.GREEN : BtnColor.GRAY];
  button.color = color;
  button.string = text;
}

/** What a card brings beside its rewards; texts may be empty. */
export function perksOf({ id, idleTime, idleRate, attempts }: Card): [time: string, rate: string, attempts: string] {
  const noAdverts = id === EATYE.Act9 && Number(SDKMgr.Ins.getSwitch(Switch.AdOpen, 0)) === 1 ? '免看广告' : '';
  return [
    idleTime > 0 ? `挂机时长+${idleTime / 3600}小时` : '',
    idleRate > 0 ? `挂机收益+${idleRate / 10}%` : noAdverts,
    attempts > 0 ? `除魔令每日增加${attempts}次` : '',
  ];
}
