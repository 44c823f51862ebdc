import { RegisterClass } from '../core/base/RegisterClass';
import { listOf, readJson } from '../core/base/readJson';
import { single } from '../core/base/single';
import { RewardParser } from '../net/entity/RewardParser';
import type { Requests } from '../net/message/serverModule';
import { RegisterProxy } from '../net/session/NetProxyRegistry';
import { NetSession } from '../net/session/NetSession';
import { ServerProxy } from '../net/session/ServerProxy';
import type { ActRequest } from './ActActions';
import { ActModule } from './ActModule';
import { ActMsg } from './ActMsg';
import { type ActDataRecord, readActData } from './ActStore';

type Request<K extends keyof Requests<typeof ActMsg>> = Requests<typeof ActMsg>[K];

@RegisterProxy
@RegisterClass('ActProxy')
export class ActProxy extends ServerProxy<typeof ActMsg> {
  static get Ins() {
    return single(ActProxy);
  }

  constructor() {
    const acts = () => ActModule.Ins;
    super(ActMsg, {
      actPush({ code, info, reward }) {
        acts().setInfo(code, info);
        RewardParser.Ins.apply(reward, undefined, false);
      },
      infoList({ err, infos }) {
        tellError('infoList', err);
        acts().setInfoList(infos);
      },
      infoListPush: ({ infos }) => acts().setInfoList(infos, false),
      entryList: ({ list }) => acts().setEntryList(list),

      data({ err, info }, args) {
        tellError('data', err);
        const id = idOf(args);
        if (!err && id) acts().setData(id, readActData(id, info));
        acts().loader.settle(id);
      },
      dataPush({ code, info, reward }) {
        acts().setData(code, readActData(code, info));
        RewardParser.Ins.apply(reward);
      },
      dataBulk({ err, info }) {
        tellError('dataBulk', err);
        acts().setDataList(listOf<ActDataRecord>(readJson(info, 'The data of the activities')));
      },

      action: (answer, [request]) => acts().actions.onAnswer('action', answer, request as ActRequest),
      actionNotifyFirst: (answer, [request]) =>
        acts().actions.onAnswer('actionNotifyFirst', answer, request as ActRequest),
      query(answer, [done]) {
        if (typeof done === 'function') done(answer);
      },

      codesPush: null,
    });
  }

  requestInfoList(args?: unknown[]): void {
    this.send('infoList', undefined, args);
  }

  /** The first argument has to name the activity, as in the next two. */
  requestData(msg: Request<'data'>, args: unknown[]): void {
    this.send('data', msg, args);
  }

  /** For `ActActions`, as the next one. */
  sendAction(msg: Request<'action'>, args: unknown[]): void {
    this.send('action', msg, args);
  }

  sendActionNotifyFirst(msg: Request<'actionNotifyFirst'>, args: unknown[]): void {
    this.send('actionNotifyFirst', msg, args);
  }

  requestDataBulk(msg: Request<'dataBulk'>, args?: unknown[]): void {
    this.send('dataBulk', msg, args);
  }

  /** What an activity knows besides the player's data, a ranking for example. */
  queryActivity(msg: Request<'query'>, args: [done: (answer: { info: string }) => void]): void {
    this.send('query', msg, args);
  }
}

function tellError(command: 'infoList' | 'data' | 'dataBulk', err: number): void {
  if (err > 0) NetSession.Ins.onServerError(ActMsg.id, ActMsg.commands[command].in.cmd, err);
}

const idOf = ([request]: unknown[]) => (request as { code?: number } | undefined)?.code ?? 0;
