import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RewardParser } from '../../net/entity/RewardParser';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { NetSession } from '../../net/session/NetSession';
import { ServerProxy } from '../../net/session/ServerProxy';
import { MineCellKind } from './MineClearanceEnum';
import { MineClearanceFightProxy } from './MineClearanceFightProxy';
import { MineClearanceModule } from './MineClearanceModule';
import { MineClearanceModuleEventType } from './MineClearanceModuleEventType';
import { MineClearanceMsg } from './MineClearanceMsg';

const { FloorEntered, CellChanged } = MineClearanceModuleEventType;

@RegisterProxy
@RegisterClass('MineClearanceProxy')
export class MineClearanceProxy extends ServerProxy<typeof MineClearanceMsg> {
  static get Ins() {
    return single(MineClearanceProxy);
  }

  constructor() {
    const hunt = () => MineClearanceModule.Ins;
    super(MineClearanceMsg, {
      getInfo: ({ info }) => hunt().setInfo(info, FloorEntered),
      openCell({ err, info }, [pos]) {
        if (!err) hunt().setInfo(info, CellChanged, pos as number);
      },
      cellEvent({ err, info, reward }, [kind, pos]) {
        if (err) return;
        RewardParser.Ins.apply(reward);
        if (kind === MineCellKind.Boss)
          hunt().setInfo(info); // seen after the battle
        else hunt().setInfo(info, kind === MineCellKind.Exit ? FloorEntered : CellChanged, pos as number);
      },
      start({ info }) {
        MineClearanceFightProxy.Ins.getTeam();
        hunt().setInfo(info, FloorEntered);
      },
    });
  }

  getInfo(): void {
    this.send('getInfo');
  }

  openCell(pos: number): void {
    this.send('openCell', { pos }, [pos]);
  }

  cellEvent(pos: number, kind: MineCellKind): void {
    this.send('cellEvent', { pos }, [kind, pos]);
  }

  start(msg: Requests<typeof MineClearanceMsg>['start']): void {
    this.send('start', msg);
  }

  /** The cell that the server is opening now. */
  get openedPos(): number {
    const { id, commands } = MineClearanceMsg;
    const [pos] = NetSession.Ins.findPending(id, commands.openCell.out.cmd)?.args ?? [];
    return Number(pos ?? 0);
  }
}
