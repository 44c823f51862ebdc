import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import type { TreeData } from './treeCare';
import { trees } from './trees';

export const sampleTree = (id: number): ActArgs =>
  sampleAct(id, trees[id], {
    score: id === 363 ? 16_400 : 5200,
    events: 0b101,
    evtNum: 2,
    proRwd: 1,
  } satisfies TreeData);
