import { callBackAnyway } from '../../boot/session/callBack';
import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RewardParser } from '../../net/entity/RewardParser';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { StarBossModule } from './StarBossModule';
import { StarBossMsg } from './StarBossMsg';

@RegisterProxy
@RegisterClass('StarBossProxy')
export class StarBossProxy extends ServerProxy<typeof StarBossMsg> {
  static get Ins() {
    return single(StarBossProxy);
  }

  constructor() {
    super(StarBossMsg, {
      getInfo({ info }) {
        StarBossModule.Ins.info = info;
      },
      chooseBoss: callBackAnyway(StarBossMsg.id, StarBossMsg.commands.chooseBoss.in.cmd),
      challenge({ battleUuid, info, spent }) {
        RewardParser.Ins.apply(undefined, spent, false);
        StarBossModule.Ins.onChallenged(info, battleUuid);
      },
    });
  }

  getInfo(): void {
    this.send('getInfo', {});
  }

  chooseBoss(msg: { bossIdx: number }, onAnswer: (answer: { err: number }) => void): void {
    this.send('chooseBoss', msg, [onAnswer]);
  }

  challenge(msg: { buy: boolean }): void {
    this.send('challenge', msg);
  }
}
