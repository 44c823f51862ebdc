import { RegisterClass } from '../core/base/RegisterClass';
import { listOf, readJson } from '../core/base/readJson';
import { single } from '../core/base/single';
import { RewardParser } from '../net/entity/RewardParser';
import type { Requests } from '../net/message/serverModule';
import { RegisterProxy } from '../net/session/NetProxyRegistry';
import { NetSession } from '../net/session/NetSession';
import { ServerProxy } from '../net/session/ServerProxy';
import { ActModule } from './ActModule';
import { ActModuleEventType } from './ActModuleEventType';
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
        if (!err) storeData(args, info);
        acts().loader.settle(idOf(args));
      },
      dataPush({ code, info, reward }) {
        acts().setData(code, readActData(code, info));
        RewardParser.Ins.apply(reward);
      },
      dataBulk({ err, info }) {
        tellError('dataBulk', err);
        acts().setDataList(listOf<ActDataRecord>(readJson(info, 'The data of the activities')));
      },

      action(answer, args) {
        storeData(args, answer.info);
        acts().emit(ActModuleEventType.ActionResult, args, answer);
      },
      actionNotifyFirst(answer, args) {
        acts().emit(ActModuleEventType.ActionResult, args, answer);
        storeData(args, answer.info);
      },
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

  /** The answer's data is stored, then `ActModuleEventType.ActionResult` tells of it. */
  sendAction(msg: Request<'action'>, args: unknown[]): void {
    this.send('action', msg, args);
  }

  /** The other way round: listeners still find the old data. */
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

/** An answer that comes after its time-out has lost its arguments. */
const idOf = ([request]: unknown[]) => (request as { code?: number } | undefined)?.code ?? 0;

function storeData(args: unknown[], info: string): void {
  const id = idOf(args);
  if (id) ActModule.Ins.setData(id, readActData(id, info));
}
