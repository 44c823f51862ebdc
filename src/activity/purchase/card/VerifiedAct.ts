import { RiskModule } from '../../../adventure/RiskModule';
import { RiskModuleEventType } from '../../../adventure/RiskModuleEventType';
import { listOf } from '../../../core/base/readJson';
import { EATYE } from '../../../data/EATYE';
import { Switch } from '../../../data/SwitchKey';
import { isOn } from '../../../platform/community/communitySwitches';
import { RoleModule } from '../../../player/RoleModule';
import { RoleReportModule } from '../../../player/report/RoleReportModule';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import type { VerifiedData, VerifiedReward } from './verifiedReward';

/** The home screen has its button until the reward is claimed. */
@ActDecorator(EATYE.Act21)
export class VerifiedAct extends ActHandler {
  override viewName = 'ActAuthPrivilegePopup';
  override readonly dotFollows = 'account';
  override hooks = {
    isOpen: (id: number) => isUnclaimed(id) && isOffered(id),
    redDotCheck: (id: number) => isUnclaimed(id) && RoleModule.Ins.isBound,
    afterUpdate: () => RiskModule.Ins.emit(RiskModuleEventType.ActDataReady),
  };
}

function isUnclaimed(id: number): boolean {
  const data = ActModule.Ins.getData<VerifiedData>(id);
  return data !== undefined && !listOf(data.received).length;
}

/** Some hosts decide themselves who gets it. */
function isOffered(id: number): boolean {
  if (isOn(Switch.RoleDataReport)) return RoleReportModule.Ins.hostQualified;
  const row = ActModule.Ins.getInfo<readonly VerifiedReward[]>(id)?.config?.[0];
  if (!row || !(isOn(Switch.BindPhoneCenter) || isOn(Switch.PhoneBind))) return false;
  const [, amount, , payments, bindStat = 0] = row;
  const { vip, info } = RoleModule.Ins;
  const paid = ActModule.Ins.getData<VerifiedData>(id)?.amount ?? 0;
  return paid >= amount && vip.pay.payGrade >= payments && (info?.bindStat ?? 0) >= bindStat;
}
