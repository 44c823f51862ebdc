import { expect, test } from 'vitest';
import { BtnColor } from '../../../data/BtnColor';
import { GoodsState } from '../../../data/GoodsState';
import type { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ActBtnStateTable } from './ActBtnStateTable';

test.each([
  [GoodsState.CANGET, '领取', BtnColor.YELLOW, true],
  [GoodsState.UNFINISHED, '领取', BtnColor.GRAY, true],
  [GoodsState.HASBUY, '已购买', BtnColor.GRAY, true],
  [GoodsState.Hidden, '领取', BtnColor.YELLOW, false],
])('a button in state %i says %s', (state, string, color, active) => {
  const button = { node: { active: !active } };
  ActBtnStateTable.updateBtn(button as ColorBtn, state);
  expect(button).toEqual({ node: { active }, string, color });
});
