import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RewardParser } from '../../net/entity/RewardParser';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { battleIn, noteChallenge } from '../lastChallenge';
import { CalamityModule } from './CalamityModule';
import { CalamityMsg } from './CalamityMsg';

@RegisterProxy
@RegisterClass('CalamityProxy')
export class CalamityProxy extends ServerProxy<typeof CalamityMsg> {
  static get Ins() {
    return single(CalamityProxy);
  }

  constructor() {
    super(CalamityMsg, {
      getInfo({ info, boss, guildStanding }) {
        const calamity = CalamityModule.Ins;
        calamity.boss = boss;
        calamity.info = info;
        calamity.guildStanding = guildStanding;
      },
      challenge({ info, guildStanding, key, cost }) {
        noteChallenge();
        RewardParser.Ins.apply(undefined, cost, false); // the battle brings its reward itself
        CalamityModule.Ins.onChallenged(info, battleIn(key));
        CalamityModule.Ins.guildStanding = guildStanding;
      },
      boxClaimed({ info, reward }) {
        CalamityModule.Ins.info = info;
        RewardParser.Ins.apply(reward);
      },
    });
  }

  getInfo(): void {
    this.send('getInfo', {});
  }

  challenge(): void {
    this.send('challenge', {});
  }
}
