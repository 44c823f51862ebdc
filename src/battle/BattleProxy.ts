import { RegisterClass } from '../core/base/RegisterClass';
import { single } from '../core/base/single';
import type { BattleType } from '../data/BattleType';
import { RegisterProxy } from '../net/session/NetProxyRegistry';
import { ServerProxy } from '../net/session/ServerProxy';
import { BattleMsg } from './BattleMsg';
import { BattleModule } from './view/BattleModule';

/** Every battle arrives here, whoever asked for it. */
@RegisterProxy
@RegisterClass('BattleProxy')
export class BattleProxy extends ServerProxy<typeof BattleMsg> {
  static get Ins() {
    return single(BattleProxy);
  }

  constructor() {
    super(BattleMsg, {
      roundsUpdate: rounds => BattleModule.Ins.addRounds(rounds),
      newBattle: battle => BattleModule.Ins.addBattle(battle),
      endBattle: null,
      fightPlayer: null,
      watchReplay: null,
    });
  }

  endBattle(msg: { battleType: BattleType }): void {
    this.send('endBattle', msg);
  }

  fightPlayer(msg: { roleId: number | bigint }): void {
    this.send('fightPlayer', msg);
  }

  /** By the uuid of the recorded battle. */
  watchReplay(msg: { uuids: string[]; argsId?: number }): void {
    this.send('watchReplay', msg);
  }
}
