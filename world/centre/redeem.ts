import type { RedeemAnswer } from '../../src/activity/task/redeem/redeemCode';
import { WebField } from '../../src/boot/config/webNames';
import { port } from '../../src/engine/port';
import type { Query } from './readQuery';

/** The notices tell it to everybody. */
export const WELCOME_CODE = 'QINGYUN666';

/** The game server hands out what a code is good for. It says why it didn't. */
export const gifts = port({ handOut: (_roleId: string, _code: string): string | undefined => '兑换码无效' });

export function redeem(query: Query): RedeemAnswer {
  const refusal = gifts.handOut(query[WebField.roleId] ?? '', query['code_id'] ?? '');
  return refusal ? { success: 0, msg: refusal } : { success: 1 };
}
