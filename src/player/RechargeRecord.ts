import { JsonUtil } from '../core/base/JsonUtil';
import type { PayRecord } from './RoleMsg';

/** What the player has paid so far. */
export class RechargeRecord {
  payGrade = 0;
  record: Record<string, unknown> = {};
  /** In yuan. */
  totalPaid = 0;

  update(pay: PayRecord | undefined): void {
    this.payGrade = pay?.payValue ?? 0;
    this.record = JsonUtil.parse<Record<string, unknown>>(pay?.record) ?? {};
    this.totalPaid = pay?.payAmount ?? 0;
  }

  clear(): void {
    this.update(undefined);
  }
}
