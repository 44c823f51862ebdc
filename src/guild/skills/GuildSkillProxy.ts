import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RewardParser } from '../../net/entity/RewardParser';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { GuildModule } from '../GuildModule';
import { GuildModuleEventType } from '../GuildModuleEventType';
import { GuildSkillMsg } from './GuildSkillMsg';

type Asked = Requests<typeof GuildSkillMsg>;

@RegisterProxy
@RegisterClass('GuildSkillProxy')
export class GuildSkillProxy extends ServerProxy<typeof GuildSkillMsg> {
  static get Ins() {
    return single(GuildSkillProxy);
  }

  constructor() {
    const guild = () => GuildModule.Ins;
    super(GuildSkillMsg, {
      getSkillInfo({ info }) {
        guild().skills.setInfo(info);
        guild().emit(GuildModuleEventType.SkillInfoLoaded);
      },
      upgradeSkill({ cost, info }, [request]) {
        RewardParser.Ins.apply(undefined, cost);
        guild().skills.setInfo(info);
        guild().emit(GuildModuleEventType.SkillChanged, request);
      },
      /** What the levels have cost comes back. */
      resetSkills({ info, cost, reward }) {
        guild().skills.setInfo(info);
        RewardParser.Ins.apply(reward, cost);
        guild().emit(GuildModuleEventType.SkillsReset);
      },
    });
  }

  requestSkillInfo(): void {
    this.send('getSkillInfo');
  }

  upgradeSkill(msg: Asked['upgradeSkill']): void {
    this.send('upgradeSkill', msg, [msg]);
  }

  resetSkills(msg: Asked['resetSkills']): void {
    this.send('resetSkills', msg);
  }
}
