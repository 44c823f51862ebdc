import { toast } from '../../core/open/toast';
import { LoginStateType } from '../../data/LoginStateType';
import { HostType } from '../../net/web/HostType';
import { readAnswer } from '../../net/web/readAnswer';
import { WebApi } from '../../net/web/WebApi';
import { webParams } from '../../net/web/webParams';
import type { WebParams } from '../../net/web/webPort';
import type { LatestServersAnswer } from '../config/accountAnswers';
import { HostConfig } from '../config/HostConfig';
import type { SentServer } from '../config/ServerEntry';
import { WebField, WebPage } from '../config/webNames';
import { AgentEventType } from './AgentEventType';
import type { AgentMgr } from './AgentMgr';
import type { Attempts } from './Attempts';
import { groupServers, toEntry } from './serverGroups';

/** What servers there are for the account. */
export class ServerLists {
  constructor(
    private readonly agent: AgentMgr,
    private readonly attempts: Attempts,
  ) {}

  fetchAll(): void {
    const { agent } = this;
    const params = webParams({ [WebField.account]: agent.account });
    const skipSdk = HostConfig.Ins.agent?.skipSdk;
    if (skipSdk) params.add('skipSdk', skipSdk);
    this.ask(WebPage.serverList, params, text => {
      const servers = readAnswer<SentServer[]>(text);
      if (Array.isArray(servers)) this.onAll(servers);
      // Whoever waits for a server must be able to ask once more.
      else if (agent.loginState === LoginStateType.WaitOpen) agent.emit(AgentEventType.WaitOpen);
    });
  }

  /** Those that the player has entered. */
  fetchLatest(): void {
    const params = webParams({ [WebField.accountId]: this.agent.account });
    this.ask(WebPage.latestServers, params, text => {
      const { agent } = this;
      const answer = readAnswer<LatestServersAnswer>(text);
      agent.serverList = (answer?.slist ?? []).map(toEntry);
      if (!answer) return;
      if (agent.serverList.length && !agent.isOnServer) agent.currentServer = agent.serverList[0];
      agent.emit(AgentEventType.ServerListRefreshed, agent.serverList);
    });
  }

  private ask(action: string, params: WebParams, answered: (text?: string) => void): void {
    if (!this.agent.account) {
      toast.show('请先登录账号');
      return;
    }
    const callback = this.attempts.only((_error?: Error, text?: string) => answered(text));
    WebApi.get(HostType.ServerList, params.add('action', action), callback);
  }

  private onAll(servers: readonly SentServer[]): void {
    const { agent } = this;
    if (!servers.length) {
      agent.emit(AgentEventType.ServerListEmpty);
      return;
    }
    const entries = servers.map(toEntry);
    const { own, recommended, all } = groupServers(entries);
    agent.serverGroups = all;
    agent.recommendedServers = recommended.list;
    // Whoever has a server only looks at the list: orders name that server.
    const { isOnServer } = agent;
    if (!isOnServer) {
      const server = [agent.serverList, own.list, recommended.list].find(list => list.length)?.[0];
      // The login has told of it, too, but perhaps while it was still being worked on.
      agent.currentServer = entries.find(({ s_id }) => s_id === server?.s_id) ?? server;
    }
    const { loginState } = agent;
    agent.emit(AgentEventType.ServerListGrouped);
    agent.openTime = 0;
    // Whoever heard of the list may have gone on, or there was no server for a player who needs another one.
    const isWaiting = !isOnServer && agent.loginState === loginState && !agent.needsOtherServer;
    if (isWaiting) agent.loginState = LoginStateType.ServerReady;
  }
}
