/*
 * Asks for a code or binds a phone, and turns the different answers into a single form: a refusal
 * in words, or nothing. `ask` chooses the way by a switch, either a command to the host or a web
 * request to the account service. Both callers therefore pass two sets of data, a short one for
 * the host and the full fields for the web.
 */
import { WebField, WebPage } from '../../boot/config/webNames';
import { AgentMgr } from '../../boot/login/AgentMgr';
import { Base64 } from '../../core/text/Base64';
import { TimeMgr } from '../../core/time/TimeMgr';
import { ResultText } from '../../data/GameConst';
import { Switch } from '../../data/SwitchKey';
import { HostType } from '../../net/web/HostType';
import { readAnswer } from '../../net/web/readAnswer';
import { WebApi } from '../../net/web/WebApi';
import { webParams } from '../../net/web/webParams';
import { webPort } from '../../net/web/webPort';
import { CmdType } from '../../platform/CmdType';
import { SDKMgr } from '../../platform/SDKMgr';
import { RoleModule } from '../RoleModule';
import { whileSamePlayer } from '../whileSamePlayer';

/** What went wrong, in words for the player; nothing when all went well. */
type Done = (refusal?: string) => void;

interface Answer {
  code?: number;
  msg?: string;
}

/** A message with a code for this phone. */
export function sendCode(phone: string, done: Done): void {
  ask('code', { phone }, { mobile: phone, tm: TimeMgr.Ins.serverTime() }, done);
}

/** `code` came by the message. */
export function bindPhone(phone: string, code: string, name: string, done: Done): void {
  // The name travels as JSON in Base64 within ext, and on the web way only. The host's data below
  // leaves it out.
  const fields = {
    mobile: phone,
    vcode: code,
    ext: Base64.encode(JSON.stringify({ name })),
    [WebField.roleId]: RoleModule.Ins.info?.roleId,
    server: AgentMgr.Ins.currentServer?.area ?? 0,
  };
  ask('bind', { phone, code }, fields, done);
}

/** Some hosts do it themselves; for the others the account service does. */
function ask(subType: string, data: object, fields: object, done: Done): void {
  // An answer that arrives after the player has changed is dropped, so `done` may never run.
  const answered = whileSamePlayer(done);
  // Never empty, so callers can tell a refusal by its truth. A missing or empty msg falls back to
  // the code: {code: 7} gives 未知错误：7.
  const refusalOf = ({ msg, code }: Answer) => msg || `未知错误：${code ?? ''}`;
  if (SDKMgr.Ins.getSwitch<unknown>(Switch.PhoneBind, false)) {
    SDKMgr.Ins.sdk.cmd({ kind: CmdType.PhoneBind, subType, data }, answer =>
      answered(answer.status === ResultText.Success ? undefined : refusalOf(answer)),
    );
    return;
  }
  if (!webPort.hosts().getHost(HostType.Service)) {
    // Without an address for the service the player is told at once, before the caller gets
    // control back.
    answered(refusalOf({}));
    return;
  }
  const { account, sdkExt } = AgentMgr.Ins;
  const { app_id, cch_id } = sdkExt;
  const params = webParams({ action: WebPage.phoneBinding, app_id, cch_id, openid: account, ...fields });
  WebApi.get(HostType.Service, params, (_error, text) => {
    // A silent service gives {}, whose code isn't 200, so it ends as a refusal too.
    const answer = readAnswer<Answer>(text) ?? {};
    answered(answer.code === 200 ? undefined : refusalOf(answer));
  });
}
