import { LoginFlowEventType } from '../../boot/config/LoginFlowEventType';
import { LoginFlow } from '../../boot/login/LoginFlow';
import { UIMgr } from '../../ui/view/UIMgr';

/** On from the game that a server has put before the login. */
export function goToLogin(game: string): void {
  UIMgr.Ins.close(game);
  LoginFlow.Ins.emit(LoginFlowEventType.ShowLoginScene);
}
