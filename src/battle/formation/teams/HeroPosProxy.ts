import { callBack } from '../../../boot/session/callBack';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { single } from '../../../core/base/single';
import { HeroModule } from '../../../hero/HeroModule';
import { RewardParser } from '../../../net/entity/RewardParser';
import type { Requests } from '../../../net/message/serverModule';
import { RegisterProxy } from '../../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../../net/session/ServerProxy';
import { HeroPosModule } from './HeroPosModule';
import { HeroPosMsg } from './HeroPosMsg';

type Asked = Requests<typeof HeroPosMsg>;

/** A function at the beginning of a request's arguments is called when the answer is there. */
@RegisterProxy
@RegisterClass('HeroPosProxy')
export class HeroPosProxy extends ServerProxy<typeof HeroPosMsg> {
  static get Ins() {
    return single(HeroPosProxy);
  }

  constructor() {
    const store = () => HeroPosModule.Ins;
    super(HeroPosMsg, {
      funcTeams(answer, args) {
        for (const team of answer.teams ?? []) store().storeTeam(team, args);
        callBack(answer, args);
      },
      saveTeam(answer, args) {
        store().storeTeam(answer.team, args);
        callBack(answer, args);
      },
      setPet(answer, args) {
        store().storeTeam(answer.team);
        callBack(answer, args);
      },
      setExtra: null,
      teamsPush: ({ teams }) => store().onPush(teams),
      changeHero({ heroes, reward, team }, args) {
        HeroModule.Ins.addHeroes(heroes);
        RewardParser.Ins.apply(reward);
        store().storeTeam(team, args);
        callBack({}, args);
      },
    });
  }

  requestTeams(msg: Asked['funcTeams'], args?: unknown[]): void {
    this.send('funcTeams', msg, args);
  }

  saveTeam(msg: Asked['saveTeam'], args?: unknown[]): void {
    this.send('saveTeam', msg, args);
  }

  setPet(msg: Asked['setPet'], args?: unknown[]): void {
    this.send('setPet', msg, args);
  }

  changeHero(msg: Asked['changeHero'], args?: unknown[]): void {
    this.send('changeHero', msg, args);
  }
}
