import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { TeamFormationMsg } from './TeamFormationMsg';

@RegisterProxy
@RegisterClass('TeamFormationProxy')
export class TeamFormationProxy extends ServerProxy<typeof TeamFormationMsg> {
  static get Ins() {
    return single(TeamFormationProxy);
  }

  constructor() {
    super(TeamFormationMsg, { getFuncTeams: null, setTeam: null, funcTeamsPush: null });
  }
}
