import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { NetSession } from '../../net/session/NetSession';
import { ServerProxy } from '../../net/session/ServerProxy';
import { loginDataPort } from '../../ui/state/loginData';
import { callBack, callBackAnyway } from './callBack';
import { SystemMsg } from './SystemMsg';

type Request = Requests<typeof SystemMsg>;

const { id, commands } = SystemMsg;

@RegisterProxy
@RegisterClass('SystemProxy')
export class SystemProxy extends ServerProxy<typeof SystemMsg> {
  static get Ins() {
    return single(SystemProxy);
  }

  constructor() {
    super(SystemMsg, {
      enterGame: callBackAnyway(id, commands.enterGame.in.cmd),
      guide(record, args) {
        loginDataPort.guide(record);
        callBack(record, args);
      },
      saveGuide: callBack,
      ping: callBack,
      clock: null,
      option: null,
      optionFlag: null,
      initData: callBackAnyway(id, commands.initData.in.cmd),
      saveStorage: null,
    });
    // What is held back comes late: a game that is still loading needs these at once.
    for (const { in: answer } of [commands.enterGame, commands.ping]) NetSession.Ins.addHoldWhitelist(id, answer.cmd);
  }

  requestEnterGame(msg: Request['enterGame'], args?: unknown[]): void {
    this.send('enterGame', msg, args);
  }

  saveGuide(msg: Request['saveGuide'], args?: unknown[]): void {
    this.send('saveGuide', msg, args);
  }

  ping(msg: Request['ping'], args?: unknown[]): void {
    this.send('ping', msg, args);
  }

  requestInitData(msg: Request['initData'], args?: unknown[]): void {
    this.send('initData', msg, args);
  }
}
