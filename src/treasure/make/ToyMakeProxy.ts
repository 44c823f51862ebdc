import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RewardParser } from '../../net/entity/RewardParser';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { NetSession } from '../../net/session/NetSession';
import { ServerProxy } from '../../net/session/ServerProxy';
import { ToyMakeModule } from './ToyMakeModule';
import { ToyMakeMsg, type ToyMakeType } from './ToyMakeMsg';

@RegisterProxy
@RegisterClass('ToyMakeProxy')
export class ToyMakeProxy extends ServerProxy<typeof ToyMakeMsg> {
  static get Ins() {
    return single(ToyMakeProxy);
  }

  constructor() {
    super(ToyMakeMsg, {
      getInfo: ({ infos }) => ToyMakeModule.Ins.setInfos(infos),
      make: answer => ToyMakeModule.Ins.onMade(answer),
      claimPoints({ reward, makeInfo }) {
        RewardParser.Ins.apply(reward);
        ToyMakeModule.Ins.onPointsClaimed(makeInfo);
      },
    });
  }

  /** The server has not told yet what has been made. */
  get isMaking(): boolean {
    return NetSession.Ins.findPending(ToyMakeMsg.id, ToyMakeMsg.commands.make.out.cmd) !== undefined;
  }

  requestInfo(makeType: ToyMakeType): void {
    this.send('getInfo', { makeType });
  }

  make(makeType: ToyMakeType, times: number): void {
    this.send('make', { makeType, times });
  }

  claimPoints(makeType: ToyMakeType): void {
    this.send('claimPoints', { makeType, code: 0 });
  }
}
