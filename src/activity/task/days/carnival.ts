import type { Thing } from '../../../bag/item/ItemTable';
import { listOf, readJson } from '../../../core/base/readJson';
import { GoodsState } from '../../../data/GoodsState';
import { isFreeGift, type ShopGift } from '../../purchase/goods/packs';
import type { ActTask } from '../ActTask';
import { taskState } from '../taskRows';

export interface CarnivalTask {
  code: number;
  /** From 1. */
  days: number;
  tabType: number;
  /** JSON: a list, of which the first number counts. */
  target?: string;
  /** Points. */
  score?: number;
  desc: string;
  rewards: readonly Thing[];
  /** The function where it can be done. */
  goToId?: number;
}

export interface CarnivalGift extends ShopGift {
  days: number;
}

export interface CarnivalScore {
  id: number;
  /** So many points are needed. */
  num: number;
  rewards: readonly Thing[];
}

export interface CarnivalConfig {
  t_task: readonly CarnivalTask[];
  tabConfig: readonly { kind: number; tabName: string; tabWeight: number }[];
  gifts: readonly CarnivalGift[];
  scoreRewards: readonly CarnivalScore[];
  /** What is added to the numbers on the days. */
  t_const?: { dayOffset?: number };
}

export interface CarnivalData {
  totalScore?: number;
  /** Ids of score rewards. */
  scoreGot?: readonly number[];
  tasks?: readonly ActTask[];
  /** How often the player has had each gift. */
  buyList?: readonly { id: number; num: number }[];
}

export type CarnivalClaim = { opType: 1; code: number } | { opType: 2 | 3; id: number };

/** The tab with the gifts of a day. */
export const GIFT_TAB = 1_000_000;

export const goalOf = ({ code, target }: CarnivalTask): number =>
  readJson<number[]>(target, `The target of carnival task ${code}`)?.[0] ?? 0;

export function carnivalTaskState(task: CarnivalTask, { tasks }: CarnivalData): GoodsState {
  const record = listOf(tasks).find(({ code }) => code === task.code);
  const state = taskState(goalOf(task), record);
  return state === GoodsState.UNFINISHED && task.goToId ? GoodsState.GOTO : state;
}

export function scoreState({ id, num }: CarnivalScore, { totalScore = 0, scoreGot }: CarnivalData): GoodsState {
  if (listOf(scoreGot).includes(id)) return GoodsState.RECEIVED;
  return totalScore >= num ? GoodsState.CANGET : GoodsState.UNFINISHED;
}

export const timesHad = (gift: CarnivalGift, { buyList }: CarnivalData): number =>
  listOf(buyList).find(({ id }) => id === gift.id)?.num ?? 0;

/** The lighter a tab, the farther left it stands. */
export function tabsOf({ t_task, tabConfig, gifts }: CarnivalConfig, day: number) {
  const kinds = new Set(t_task.filter(({ days }) => days === day).map(({ tabType }) => tabType));
  const tabs = [...kinds].map(kind => {
    const { tabName = 'unknow', tabWeight = 0 } = tabConfig.find(tab => tab.kind === kind) ?? {};
    return { kind, name: tabName, weight: tabWeight };
  });
  if (gifts.some(({ days }) => days === day)) tabs.push({ kind: GIFT_TAB, name: '超值特惠', weight: GIFT_TAB });
  return tabs.sort((a, b) => a.weight - b.weight || a.kind - b.kind);
}

/** Whether something can be claimed under a tab of a day that has come. */
export function isTabDue({ t_task, gifts }: CarnivalConfig, data: CarnivalData, day: number, tab: number): boolean {
  if (tab === GIFT_TAB) {
    return gifts.some(gift => gift.days === day && isFreeGift(gift) && timesHad(gift, data) < gift.limitNum);
  }
  const tasks = t_task.filter(({ days, tabType }) => days === day && tabType === tab);
  return tasks.some(task => carnivalTaskState(task, data) === GoodsState.CANGET);
}

export const isDayDue = (config: CarnivalConfig, data: CarnivalData, day: number): boolean =>
  tabsOf(config, day).some(({ kind }) => isTabDue(config, data, day, kind));
