import { expect, test } from 'vitest';
import { WebField } from '../../../src/boot/config/webNames';
import { redeem, WELCOME_CODE } from '../../centre/redeem';
import { roleOf } from '../boot/accounts';
import './redeem';
import { PlayerRole } from './role';

test('a code brings each player its gift once, however it is written', () => {
  const { player } = roleOf('finder').role;
  const { currencies } = player.get(PlayerRole);
  const [before = 0] = currencies;
  const codes = [WELCOME_CODE, WELCOME_CODE.toLowerCase(), 'NONE'];
  const answers = codes.map(code => redeem({ [WebField.roleId]: String(player.roleId), code_id: code }));
  expect(answers).toEqual([{ success: 1 }, ...['兑换码已使用', '兑换码无效'].map(msg => ({ success: 0, msg }))]);
  expect(currencies[0]).toBe(before + 200);
});
