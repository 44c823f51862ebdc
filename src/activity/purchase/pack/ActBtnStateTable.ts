import { BtnColor } from '../../../data/BtnColor';
import { GoodsState } from '../../../data/GoodsState';
import type { ColorBtn } from '../../../ui/common/button/ColorBtn';

const looks: { readonly [state in GoodsState]?: readonly [text: string, color: BtnColor] } = {
  [GoodsState.UNFINISHED]: ['领取', BtnColor.GRAY],
  [GoodsState.RECEIVED]: ['已领取', BtnColor.GRAY],
  [GoodsState.CANBUY]: ['购买', BtnColor.YELLOW],
  [GoodsState.HASBUY]: ['已购买', BtnColor.GRAY],
  [GoodsState.NeedRecharge]: ['充值', BtnColor.YELLOW],
  [GoodsState.CanExchange]: ['购买', BtnColor.YELLOW],
};

/** How the button of a reward or an offer looks, for windows without `ActRewardStateItem`s. */
export class ActBtnStateTable {
  static updateBtn(button: ColorBtn | undefined, state: GoodsState): void {
    if (!button) return;
    button.node.active = state !== GoodsState.Hidden;
    [button.string, button.color] = looks[state] ?? ['领取', BtnColor.YELLOW];
  }

  /** The last key with that value, as a number; -1 without one. */
  static indexOf(object: Readonly<Record<string, unknown>>, value: unknown): number {
    return Number(Object.keys(object).findLast(key => String(object[key]) === String(value)) ?? -1);
  }
}
