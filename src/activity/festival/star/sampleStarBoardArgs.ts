import { sampleHeroes } from '../../../hero/sampleHeroes';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import { type StarBoardData, sampleStarBoard } from './starBoard';

export function sampleStarBoardArgs(actId: number): ActArgs {
  sampleHeroes();
  return sampleAct(actId, sampleStarBoard, { num: 1 } satisfies StarBoardData);
}
