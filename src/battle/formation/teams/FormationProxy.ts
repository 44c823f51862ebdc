import { RegisterClass } from '../../../core/base/RegisterClass';
import { single } from '../../../core/base/single';
import { HeroModule } from '../../../hero/HeroModule';
import { RewardParser } from '../../../net/entity/RewardParser';
import type { Requests } from '../../../net/message/serverModule';
import { RegisterProxy } from '../../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../../net/session/ServerProxy';
import { FormationModule } from './FormationModule';
import { FormationMsg } from './FormationMsg';

type Asked = Requests<typeof FormationMsg>;

/** The answers don't say what they are about: the request's arguments are the function and the team. */
@RegisterProxy
@RegisterClass('FormationProxy')
export class FormationProxy extends ServerProxy<typeof FormationMsg> {
  static get Ins() {
    return single(FormationProxy);
  }

  constructor() {
    const teams = () => FormationModule.Ins;
    super(FormationMsg, {
      allInfos: ({ funcInfos }) => teams().setAllFuncInfo(funcInfos),
      funcInfo: (info, [funcId]) => teams().replaceFuncInfo(funcId as number, info),
      infoPush: ({ funcId, info }) => teams().setFuncInfo(funcId, info),
      useTeam: (_, [funcId, teamId]) => teams().setFuncTeam(funcId as number, teamId as number),
      putHero: ({ info }, [funcId, teamId]) => teams().setTeam(funcId as number, teamId as number, info),
      setHero({ info, heroes, reward }, [funcId, teamId]) {
        HeroModule.Ins.addHeroes(heroes);
        teams().setTeam(funcId as number, teamId as number, info);
        RewardParser.Ins.apply(reward);
      },
      moveHero({ info, heroes }, [funcId]) {
        HeroModule.Ins.addHeroes(heroes);
        teams().setFuncInfo(funcId as number, info);
      },
      copyTeam: ({ funcInfos }, [funcId]) =>
        teams().setFuncInfo(funcId as number, funcInfos?.getByKey(funcId as number)),
    });
  }

  requestAll(): void {
    this.send('allInfos');
  }

  requestFunc(funcId: number): void {
    this.send('funcInfo', { funcId }, [funcId]);
  }

  putHero(msg: Asked['putHero']): void {
    this.send('putHero', msg, [msg.funcId, msg.teamId]);
  }

  setHero(msg: Asked['setHero']): void {
    this.send('setHero', msg, [msg.funcId, msg.teamId]);
  }

  moveHero(msg: Asked['moveHero']): void {
    this.send('moveHero', msg, [msg.funcId]);
  }

  useTeam(msg: Asked['useTeam']): void {
    this.send('useTeam', msg, [msg.funcId, msg.teamId]);
  }

  copyTeam(msg: Asked['copyTeam']): void {
    this.send('copyTeam', msg, [msg.funcId]);
  }
}
