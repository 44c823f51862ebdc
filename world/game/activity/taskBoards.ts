import { sampleBoard } from '../../../src/activity/task/boxes/sampleBoard';
import {
  type BoardClaim,
  BoardClaimKind,
  type BoardConfig,
  type BoardData,
  boardRows,
} from '../../../src/activity/task/boxes/taskBoard';
import { EATYE } from '../../../src/data/EATYE';
import { GoodsState } from '../../../src/data/GoodsState';
import type { Player } from '../server/Player';
import { give } from '../things';
import { offer } from './activity';
import { countTasks, takeTask, tasksOf } from './actTasks';
import { thisRound } from './Taken';

/** Chests have their ids after those of the tasks. */
const CHEST = 1000;
const PRIZE = CHEST;

function taskBoard(id: number, baseId?: number): void {
  const [tasks, boxes] = sampleBoard;
  countTasks(
    id,
    tasks.map(([id, [goal = 0], deed]) => ({ id, deed: Number(deed), goal })),
  );
  const dataOf = (player: Player): BoardData => {
    const taken = thisRound(player).in(id);
    return {
      tasks: tasksOf(player, id).map(({ code, key, received }) => ({ code, key, gReward: received })),
      boxGot: Object.fromEntries(boxes.map(([box]) => [box - 1, taken.has(CHEST + box)])),
      finalGot: taken.has(PRIZE),
    };
  };
  offer<BoardConfig, BoardData, BoardClaim>(id, {
    config: sampleBoard,
    baseId,
    dataOf,
    act(player, { kind, code = 0 }) {
      const { tasks, boxes, prize } = boardRows(sampleBoard, dataOf(player));
      if (kind === BoardClaimKind.Task) {
        const task = tasks.find(task => task.code === code);
        return task && takeTask(player, id, code) ? { reward: give(player, task.rewards) } : undefined;
      }
      const chest = kind === BoardClaimKind.Prize ? prize : boxes.find(box => box.code === code);
      if (chest?.status !== GoodsState.CANGET) return undefined;
      thisRound(player).add(id, CHEST + code);
      return { reward: give(player, chest.rewards) };
    },
  });
}

taskBoard(EATYE.Act346);
taskBoard(2346, EATYE.Act346);
taskBoard(3346, EATYE.Act346);
