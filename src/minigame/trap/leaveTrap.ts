import { LoginFlowEventType } from '../../boot/config/LoginFlowEventType';
import { LoginFlow } from '../../boot/login/LoginFlow';
import { UIMgr } from '../../ui/view/UIMgr';

/** On to the login. */
export function leaveTrap(): void {
  UIMgr.Ins.close('TrapDefenseLevelView');
  LoginFlow.Ins.emit(LoginFlowEventType.ShowLoginScene);
}
