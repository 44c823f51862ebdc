import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { toast } from '../../core/open/toast';
import { RewardParser } from '../../net/entity/RewardParser';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { NetSession } from '../../net/session/NetSession';
import { ServerProxy } from '../../net/session/ServerProxy';
import { MineClearanceModule } from './MineClearanceModule';
import { MineClearanceFightMsg } from './MineClearanceMsg';

type Asked = Requests<typeof MineClearanceFightMsg>;

@RegisterProxy
@RegisterClass('MineClearanceFightProxy')
export class MineClearanceFightProxy extends ServerProxy<typeof MineClearanceFightMsg> {
  static get Ins() {
    return single(MineClearanceFightProxy);
  }

  constructor() {
    const hunt = () => MineClearanceModule.Ins;
    super(MineClearanceFightMsg, {
      getTeam: ({ heroes }) => hunt().setTeam(heroes),
      heroUp: ({ heroes }) => hunt().onTeamChanged(heroes),
      changeHero: ({ heroes }) => hunt().onTeamChanged(heroes),
      setOrder: ({ heroes }) => hunt().onTeamChanged(heroes),
      revive({ heroes, cost }) {
        hunt().updateTeam(heroes);
        toast.show('复活成功');
        RewardParser.Ins.apply(undefined, cost);
      },
      getPool: ({ heroes }) => hunt().setPool(heroes),
      heroesPush: ({ heroes }) => hunt().updateTeam(heroes),
    });
  }

  getTeam(): void {
    this.send('getTeam');
  }

  getPool(): void {
    this.send('getPool');
  }

  heroUp(msg: Asked['heroUp']): void {
    this.send('heroUp', msg);
  }

  changeHero(msg: Asked['changeHero']): void {
    this.send('changeHero', msg);
  }

  setOrder(msg: Asked['setOrder']): void {
    this.send('setOrder', msg);
  }

  revive(msg: Asked['revive']): void {
    this.send('revive', msg);
  }

  /** What it answers may be an order that the player has changed again. */
  get isOrdering(): boolean {
    const { id, commands } = MineClearanceFightMsg;
    return NetSession.Ins.findPending(id, commands.setOrder.out.cmd) !== undefined;
  }
}
