import { gamePort } from '../boot/session/gamePort';
import { ownPlayer } from '../core/base/PidResolver';
import { entityPort } from '../net/entity/entityPort';
import { platformPort } from '../platform/platformPort';
import { loginDataPort } from '../ui/state/loginData';
import { MainStateMgr } from '../ui/state/MainStateMgr';
import { PopQueueChannel } from '../ui/state/PopQueue';
import { RoleModule } from './RoleModule';
import { RoleModuleEventType } from './RoleModuleEventType';

// What others need of the player's role.

ownPlayer.id = () => RoleModule.Ins.info?.roleId ?? 0;

entityPort.roleExp = () => RoleModule.Ins.info?.exp ?? 0;
entityPort.vipExp = () => RoleModule.Ins.vip.exp;
entityPort.gainRoleExp = amount => RoleModule.Ins.gainExp(amount);
entityPort.showLevelUp = () => MainStateMgr.Ins.tryShow(PopQueueChannel.MainPop, 0);

platformPort.role = () => RoleModule.Ins.info;
platformPort.vipLevel = () => RoleModule.Ins.vip.vipLevel;

gamePort.newDay = () => ({ sender: RoleModule.Ins, type: RoleModuleEventType.DailyReset });

loginDataPort.role = (info, vip) => {
  if (info) RoleModule.Ins.applySnapshot(info);
  if (vip) RoleModule.Ins.updateVip(vip);
};
