import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { battleIn, noteChallenge } from '../lastChallenge';
import { WorldBossModule } from './WorldBossModule';
import { WorldBossMsg } from './WorldBossMsg';

@RegisterProxy
@RegisterClass('WorldBossProxy')
export class WorldBossProxy extends ServerProxy<typeof WorldBossMsg> {
  static get Ins() {
    return single(WorldBossProxy);
  }

  constructor() {
    super(WorldBossMsg, {
      getInfo({ player }) {
        WorldBossModule.Ins.info = player;
      },
      challenge({ player, key }) {
        noteChallenge();
        WorldBossModule.Ins.onChallenged(player, battleIn(key));
      },
    });
  }

  getInfo(): void {
    this.send('getInfo', {});
  }

  challenge(msg: { code: number }): void {
    this.send('challenge', msg);
  }
}
