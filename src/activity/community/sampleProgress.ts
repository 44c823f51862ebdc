import { EATYE } from '../../data/EATYE';
import type { ActArgs } from '../view/ActWindow';
import { sampleAct } from '../view/sampleAct';
import type { HostTaskData } from './communityTask';
import { sampleCommunity } from './sampleTasks';

/** For `sampleArgs`: the player has been in the community for three days, and has done a little there. */
export function sampleProgress(): ActArgs {
  const data: HostTaskData = {
    tasks: [
      { code: 1, taskType: 1109, key: 3, received: true },
      { code: 2, taskType: 1109, key: 3 },
      { code: 11, taskType: 1106, key: 1 },
      { code: 12, taskType: 1107, key: 1, received: true },
      { code: 13, taskType: 1108, key: 6 },
      { code: 16, taskType: 1127, key: 1 },
      { code: 17, taskType: 1100, key: 1 },
    ],
  };
  return sampleAct(EATYE.Act335, [0, sampleCommunity], data);
}
