import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { type BoardConfig, type BoardData, boardRows } from './taskBoard';

@ActDecorator(EATYE.Act346)
export class TaskBoardAct extends ActHandler {
  override viewName = 'ActTaskBoxView';
  override hooks = {
    redDotCheck(id: number): boolean {
      const { tasks, boxes, prize } = boardOf(id);
      return [...tasks, ...boxes, prize].some(({ status }) => status === GoodsState.CANGET);
    },
  };
}

/** Empty until the data has come. */
export function boardOf(id: number) {
  const config = ActModule.Ins.getInfo<BoardConfig>(id)?.config;
  const data = ActModule.Ins.getData<BoardData>(id);
  return boardRows(config && data ? config : [[], [], []], data ?? { finalGot: true });
}
