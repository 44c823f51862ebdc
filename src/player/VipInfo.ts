import { JsonUtil } from '../core/base/JsonUtil';
import { RechargeRecord } from './RechargeRecord';
import type { VipState } from './RoleMsg';

export class VipInfo {
  vipLevel = 0;
  exp = 0;
  /** By VIP level: not 0 when its gift was bought. */
  vipGifts: Record<number, unknown> = {};
  readonly pay = new RechargeRecord();

  update(state: VipState | undefined): void {
    this.vipLevel = state?.vipLevel ?? 0;
    this.exp = state?.exp ?? 0;
    this.vipGifts = JsonUtil.parse<Record<number, unknown>>(state?.vipGifts) ?? {};
    this.pay.update(state?.pay);
  }

  clear(): void {
    this.update(undefined);
  }
}
