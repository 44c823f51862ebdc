/*
 * Answers the client's web requests around the game itself. `centreService` sorts them by path
 * into the text check, the version config and the pages. For a page, `answerTo` handles
 * registration first and checks the signature before it calls the entry in `pages`. The entries
 * keep no state of their own and leave accounts and orders to their modules.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import type {
  LatestServersAnswer,
  LoginAnswer,
  MaintenanceAnswer,
  RegisterAnswer,
} from '../../src/boot/config/accountAnswers';
import { agentDefaults } from '../../src/boot/config/agentDefaults';
import { WebField, WebPage } from '../../src/boot/config/webNames';
import { centre } from '../../src/core/settings';
import { accountOf, login, noteEntered, register } from './accounts';
import { noticeOf } from './notices';
import { createOrder, payList, settleOrder } from './orders';
import { isSigned, type Query, readQuery } from './readQuery';
import { redeem } from './redeem';
import { scrambled } from './scramble';
import { type Address, allServers, latestServers } from './servers';
import { versionConfig } from './versionConfig';

/**
 * A string goes out as it is, which the pay list needs: its scrambled text must not be quoted as
 * JSON.
 */
type Page = (query: Query, address: Address) => object | string;

/**
 * 1 means no here, and 0 means success.
 */
const refusal = (msg: string) => ({ success: 1, msg });

/** By `page`. An object is sent as JSON. */
const pages: Readonly<Record<string, Page>> = {
  [WebPage.login](query, address): LoginAnswer {
    // A missing name becomes an empty one, which `register` turns down, so the login is refused.
    const account = login(query[WebField.account] ?? '');
    if (!account) return refusal('账号不存在');
    const { name: userId, token } = account;
    return { success: 0, token, userId, payAccount: userId, slist: latestServers(address, account) };
  },
  [WebPage.serverList]: (query, address) => allServers(address, accountOf(query[WebField.account] ?? '')),
  [WebPage.latestServers](query, address): LatestServersAnswer {
    const account = accountOf(query[WebField.accountId] ?? '');
    // For an unknown account the list is undefined, and `JSON.stringify` leaves the field out.
    return { slist: account && latestServers(address, account) };
  },
  [WebPage.enterServer](query) {
    // Passes no role, so this only moves the server to the front of the account's list.
    noteEntered(query[WebField.accountId] ?? '', Number(query[WebField.serverId]));
    return { success: 0 };
  },
  [WebPage.notice]: query => noticeOf(query['kind'] ?? ''),
  [WebPage.maintenance]: (): MaintenanceAnswer => ({ status: 1, notice: '服务器正在维护，请稍后再来。' }),
  [WebPage.payList]: query => scrambled(JSON.stringify(payList(query))),
  [WebPage.order]: createOrder,
  [WebPage.testPay]: settleOrder,
  /** Any code will do. */
  [WebPage.phoneBinding]: () => ({ code: 200 }),
  [WebPage.redeem]: redeem,
  [WebPage.report]: () => ({ success: 0 }),
};

/** Players may write what they like. */
const textCheck = { code: 200, data: { result: 100 } };

/** The only one that nobody signs. */
function registered(query: Query): RegisterAnswer {
  return register(query[WebField.account] ?? '') ? { success: 0 } : refusal('账号已存在');
}

/** What the client asks before it has a game server, and around it: who, where, what news, what it costs. */
export async function centreService(request: IncomingMessage, response: ServerResponse): Promise<boolean> {
  const [path] = request.url!.split('?');
  const configPath = centre.url.replace(centre.endpoint, centre.configEndpoint);
  const textPath = centre.url.replace(centre.endpoint, centre.textEndpoint);
  if (path === textPath) {
    response.end(JSON.stringify(textCheck));
    return true;
  }
  // Nothing has been read or written up to here, so on false the caller can still offer the
  // request to another service.
  if (path !== centre.url && path !== configPath) return false;
  const { host } = request.headers;
  // Taken from the `Host` header, so that answers name the address by which the client reached us.
  // `port` is empty for the standard one, hence the 80 below.
  const { hostname, port } = new URL(`http://${host}`);
  const answer =
    path === configPath
      ? versionConfig(`http://${host}${centre.url}`)
      : answerTo(await readQuery(request), { host: hostname, port: Number(port || 80) });
  response.writeHead(answer ? 200 : 404, {
    'content-type': 'application/json; charset=utf-8',
    'cache-control': 'no-store',
  });
  response.end(typeof answer === 'object' ? JSON.stringify(answer) : answer);
  return true;
}

/** Undefined when there is no such page. */
function answerTo(query: Query, address: Address): object | string | undefined {
  if (query['action'] === WebPage.register) return registered(query);
  const page = pages[query['page'] ?? ''];
  // An unknown page gives undefined and so a 404; a known one with a wrong signature gives a 200
  // with a refusal in its body.
  return page && (isSigned(query, agentDefaults.project) ? page(query, address) : refusal('签名错误'));
}
