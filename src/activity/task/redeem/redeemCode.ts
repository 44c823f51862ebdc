import { WebField, WebPage } from '../../../boot/config/webNames';
import { AgentMgr } from '../../../boot/login/AgentMgr';
import { HostType } from '../../../net/web/HostType';
import { readAnswer } from '../../../net/web/readAnswer';
import { WebApi } from '../../../net/web/WebApi';
import { packable, webParams } from '../../../net/web/webParams';
import { webPort } from '../../../net/web/webPort';
import { RoleModule } from '../../../player/RoleModule';
import { whileSamePlayer } from '../../../player/whileSamePlayer';

export interface RedeemAnswer {
  /** 1 when the code was good. */
  success: number;
  /** Why it was not, in words for the player. */
  msg?: string;
}

/** What the code is good for comes from the game server. `done` hears what to tell the player. */
export function redeemCode(code: string, done: (message: string) => void): void {
  const answered = whileSamePlayer((text?: string) => {
    const { success, msg } = readAnswer<RedeemAnswer>(text) ?? {};
    done(success === 1 ? '兑换成功' : msg || '请求失败');
  });
  if (!webPort.hosts().getHost(HostType.Service)) {
    answered();
    return;
  }
  const params = webParams({
    action: WebPage.redeem,
    [WebField.roleId]: RoleModule.Ins.info?.roleId,
    code_id: packable(code),
    [WebField.channel]: AgentMgr.Ins.channel,
    area: AgentMgr.Ins.currentServer?.s_id,
  });
  WebApi.get2(HostType.Service, params, (_error, text) => answered(text));
}
