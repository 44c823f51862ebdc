import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { RankModule, type RankRequestArgs } from './RankModule';
import { RankMsg } from './RankMsg';

type Request<K extends keyof Requests<typeof RankMsg>> = Requests<typeof RankMsg>[K];

@RegisterProxy
@RegisterClass('RankProxy')
export class RankProxy extends ServerProxy<typeof RankMsg> {
  static get Ins() {
    return single(RankProxy);
  }

  constructor() {
    super(RankMsg, {
      queryRank: (answer, args) => RankModule.Ins.onRankReply(answer, args as Partial<RankRequestArgs>),
      queryTeamRank: null,
      rankPush: null,
    });
  }

  /** For `RankModule`, which keeps the answer. The first argument has to be the request: answers don't name theirs. */
  request(msg: Request<'queryRank'>, args: RankRequestArgs): void {
    this.send('queryRank', msg, args);
  }

  requestTeamRank(msg: Request<'queryTeamRank'>, args?: unknown[]): void {
    this.send('queryTeamRank', msg, args);
  }
}
