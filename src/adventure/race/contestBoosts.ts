import { BattleType } from '../../data/BattleType';
import { boostModes } from '../boost/boostModes';
import { AdvModule } from './AdvModule';
import { AdvProxy } from './AdvProxy';

/** The same items help in the contest as in the adventure. */
boostModes[BattleType.AdvRace] = {
  turret: () => AdvModule.Ins.stageInfo?.activeTurret,
  use(code) {
    const request = { code, num: 1 };
    AdvProxy.Ins.useItem(request, [request]);
  },
  damageNote: '除魔竞魁中不会自动出手',
};
