import { toast } from '../../core/open/toast';
import { UIMgr } from '../../ui/view/UIMgr';
import { type ServerEntry, ServerState } from '../config/ServerEntry';
import { AgentMgr } from '../login/AgentMgr';
import { GameMgr } from '../session/GameMgr';

/** The player goes to that server. A full one takes only those who play there already. */
export function chooseServer(server: ServerEntry): void {
  const { serverState, ownRole } = server;
  if (serverState === ServerState.Maintenance) toast.show('维护中');
  else if (serverState === ServerState.Full && !ownRole) toast.show('该服已满！');
  else {
    AgentMgr.Ins.currentServer = server;
    AgentMgr.Ins.enterServer();
    UIMgr.Ins.close('ServerListView');
    // In the game, the way to another server leads through the login.
    if (!UIMgr.Ins.isOpen('LoginSceneView')) GameMgr.Ins.restart();
  }
}
