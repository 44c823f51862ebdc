import { LoginStateType } from '../../data/LoginStateType';
import { NetEvent } from '../../net/session/NetEvent';
import { NetSession } from '../../net/session/NetSession';
import type { InitDataR } from '../session/SystemMsg';
import { SystemProxy } from '../session/SystemProxy';

/** Among the arguments of the request, to know it by when it times out. */
const TAG = 'initData';

/** Asks the game server for all that the player has, several times if need be. */
export class InitDataRequest {
  private retries = 3;
  private isOver = false;

  constructor(private readonly ended: (state: LoginStateType, data?: InitDataR) => void) {
    NetSession.Ins.on(NetEvent.Timeout, this.onTimeout, this);
    this.ask();
  }

  private ask(): void {
    if (NetSession.Ins.isConnected()) SystemProxy.Ins.requestInitData({}, [this.onData, TAG]);
    else this.end(LoginStateType.InitDataOffline);
  }

  private onTimeout(_: NetSession, [args]: [unknown[]]): void {
    if (args[1] !== TAG) return;
    if (this.retries-- > 0) this.ask();
    else this.end(LoginStateType.InitDataTimeout);
  }

  /** The first answer counts, however late: the server may have been asked again by then. */
  private readonly onData = (data: InitDataR): void => {
    if (this.isOver) return;
    if (data.err > 0) this.end(LoginStateType.InitDataRejected);
    else this.end(LoginStateType.MainEntered, data);
  };

  private end(state: LoginStateType, data?: InitDataR): void {
    this.isOver = true;
    NetSession.Ins.off(NetEvent.Timeout, this.onTimeout, this);
    this.ended(state, data);
  }
}
