import { RiskModule } from '../../../adventure/RiskModule';
import { StageInfo } from '../../../adventure/RiskMsg';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import { DemonTowerModule } from '../../../dungeon/tower/DemonTowerModule';
import { sampleTower } from '../../../dungeon/tower/sampleTower';
import { ProtoCodec } from '../../../net/message/ProtoCodec';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import { samplePrices } from '../goods/sampleShop';
import type { AdventureData } from './adventurePass';
import type { HonorData } from './honorPass';
import type { HonorTaskData } from './honorTasks';
import type { RebateData } from './rebatePass';
import {
  sampleAdventureRows,
  sampleAdventureStages,
  sampleHonorConfig,
  sampleHonorTasks,
  sampleRebateStages,
} from './sampleStages';

export function sampleRebatePass(): ActArgs {
  samplePrices();
  sampleTower(DemonTowerModule.Ins.tower);
  return sampleAct(EATYE.TowerBounty, sampleRebateStages, { unlockGoodsId: 1030 } satisfies RebateData);
}

/** With the first rewards taken. */
export function sampleAdventurePass(): ActArgs {
  samplePrices();
  RiskModule.Ins.setStageInfo(ProtoCodec.create(StageInfo, { stage: 18 }));
  const data: AdventureData = {
    stage: 1,
    beginDt: TimeMgr.Ins.serverTime(),
    unlockGoodsId: 1068,
    hangUpRows: sampleAdventureRows(1),
    received: [4, 8].map(hangUpCode => ({ hangUpCode, freeClaimed: true })),
  };
  return sampleAct(EATYE.Act5, sampleAdventureStages, data);
}

export function sampleHonorPass(): ActArgs {
  samplePrices();
  const tasks: HonorTaskData = {
    taskL: [
      { code: 1, key: 30 },
      { code: 2, key: 1 },
      { code: 3, key: 5, isClaimed: true },
    ],
  };
  sampleAct(EATYE.Act306, sampleHonorTasks, tasks);
  const data: HonorData = { level: 4, exp: 460, freeClaimedIds: [1, 2] };
  return sampleAct(EATYE.Act303, sampleHonorConfig, data);
}
