import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { toast } from '../../core/open/toast';
import { RewardParser } from '../../net/entity/RewardParser';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { EssenceGearMsg, type HeroEssence } from '../EssenceGearMsg';
import { EssenceGearModule } from './EssenceGearModule';

type Request<K extends keyof Requests<typeof EssenceGearMsg>> = Requests<typeof EssenceGearMsg>[K];

@RegisterProxy
@RegisterClass('EssenceGearProxy')
export class EssenceGearProxy extends ServerProxy<typeof EssenceGearMsg> {
  static get Ins() {
    return single(EssenceGearProxy);
  }

  constructor() {
    const store = () => EssenceGearModule.Ins;
    const changed = (text: string, gear?: HeroEssence) => {
      if (gear) store().updateGear(gear);
      toast.show(text);
    };
    super(EssenceGearMsg, {
      levelUp({ cost, gearInfo }, [isBreak]) {
        RewardParser.Ins.apply(undefined, cost, false);
        if (gearInfo) store().growGear(gearInfo, isBreak === true);
        toast.show(isBreak ? '升级成功2' : '升级成功');
      },
      wear: ({ gearInfo }) => changed('更换成功', gearInfo),
      takeOff: ({ gearInfo }) => changed('卸下成功', gearInfo),
      getAll: ({ gearInfo }) => store().setGears(gearInfo),
      gearPush({ gears = [] }) {
        for (const gear of gears) store().updateGear(gear);
      },
    });
  }

  getAllGear(): void {
    this.send('getAll');
  }

  /** Also the break-through, as `gearNextCost` says. */
  upgrade(msg: Request<'levelUp'>, isBreak: boolean): void {
    this.send('levelUp', msg, [isBreak]);
  }

  wear(msg: Request<'wear'>): void {
    this.send('wear', msg);
  }

  takeOff(msg: Request<'takeOff'>): void {
    this.send('takeOff', msg);
  }
}
