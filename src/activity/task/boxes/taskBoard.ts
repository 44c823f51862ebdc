import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { GoodsState } from '../../../data/GoodsState';

type BoardTask = readonly [
  code: number,
  /** Only the first one counts. */
  goals: readonly number[],
  reserved: unknown,
  desc: string,
  rewards: readonly Thing[],
  /** Where it can be done. */
  jumpId?: number,
];

/** It opens when its tasks are done. */
type BoardBox = readonly [id: number, rewards: readonly Thing[], tasks: readonly number[]];

export type BoardConfig = readonly [tasks: readonly BoardTask[], boxes: readonly BoardBox[], prize: readonly Thing[]];

export interface BoardData {
  /** `gReward`: its reward has been taken. */
  tasks?: readonly { code: number; key: number; gReward?: boolean }[];
  /** The opened boxes, by their id − 1. */
  boxGot?: { readonly [place: number]: boolean };
  finalGot?: boolean;
}

export enum BoardClaimKind {
  Box = 1,
  Prize = 2,
  Task = 3,
}

export interface BoardClaim {
  kind: BoardClaimKind;
  /** Of the box or the task. */
  code?: number;
}

const { CANGET, RECEIVED, UNFINISHED } = GoodsState;

/** Who has opened all boxes can take the prize. */
export function boardRows([tasks, boxes, prize]: BoardConfig, data: BoardData) {
  const counted = new Map(listOf(data.tasks).map(task => [task.code, task]));
  const taskRows = tasks.map(([code, [max = 0], , desc, rewards, jumpId = 0]) => {
    const { key = 0, gReward } = counted.get(code) ?? {};
    const status = gReward ? RECEIVED : key >= max && counted.has(code) ? CANGET : UNFINISHED;
    return { code, desc, key, max, rewards, jumpId, status };
  });
  const open = new Set(taskRows.filter(({ status }) => status === UNFINISHED).map(({ code }) => code));
  const boxRows = boxes.map(([code, rewards, needs]) => {
    const status = data.boxGot?.[code - 1] ? RECEIVED : needs.some(task => open.has(task)) ? UNFINISHED : CANGET;
    return { code, rewards, needs, status };
  });
  const isComplete = boxRows.every(({ status }) => status === RECEIVED);
  const prizeRow = { rewards: prize, status: data.finalGot ? RECEIVED : isComplete ? CANGET : UNFINISHED };
  return { tasks: taskRows, boxes: boxRows, prize: prizeRow };
}
