import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { callBackAnyway } from './callBack';
import { LoginMsg } from './LoginMsg';

@RegisterProxy
@RegisterClass('LoginProxy')
export class LoginProxy extends ServerProxy<typeof LoginMsg> {
  static get Ins() {
    return single(LoginProxy);
  }

  constructor() {
    super(LoginMsg, { login: callBackAnyway(LoginMsg.id, LoginMsg.commands.login.in.cmd) });
  }

  requestLogin(msg: Requests<typeof LoginMsg>['login'], args?: unknown[]): void {
    this.send('login', msg, args);
  }
}
