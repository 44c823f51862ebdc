import { RegisterClass } from '../../../core/base/RegisterClass';
import { single } from '../../../core/base/single';
import type { Requests } from '../../../net/message/serverModule';
import { RegisterProxy } from '../../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../../net/session/ServerProxy';
import type { LineupSaveSource } from './LineupEnum';
import { LineupModule } from './LineupModule';
import { LineupModuleEventType } from './LineupModuleEventType';
import { LineupMsg } from './LineupMsg';

type Asked = Requests<typeof LineupMsg>;

@RegisterProxy
@RegisterClass('LineupProxy')
export class LineupProxy extends ServerProxy<typeof LineupMsg> {
  static get Ins() {
    return single(LineupProxy);
  }

  constructor() {
    const lineups = () => LineupModule.Ins;
    super(LineupMsg, {
      getLineups({ teams, funcTeams }) {
        lineups().setTeams(teams);
        lineups().setFuncTeams(funcTeams);
      },
      renameLineup: null,
      saveLineup(answer, args) {
        lineups().setTeam(answer.team);
        lineups().emit(LineupModuleEventType.LineupSaved, answer, ...args);
      },
      lineupsPush: ({ teams }) => lineups().setTeams(teams, false),
      setLineupFunc: ({ funcTeams }) => lineups().setFuncTeams(funcTeams),
      lineupFuncsPush: ({ funcTeams }) => lineups().setFuncTeams(funcTeams),
    });
  }

  getAll(args?: unknown[]): void {
    this.send('getLineups', {}, args);
  }

  rename(msg: Asked['renameLineup'], args?: unknown[]): void {
    this.send('renameLineup', msg, args);
  }

  save(msg: Asked['saveLineup'], args: [{ source?: LineupSaveSource }] = [{}]): void {
    this.send('saveLineup', msg, args);
  }

  setFunc(msg: Asked['setLineupFunc'], args?: unknown[]): void {
    this.send('setLineupFunc', msg, args);
  }
}
