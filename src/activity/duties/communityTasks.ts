import { listOf } from '../../core/base/readJson';
import { EATYE } from '../../data/EATYE';
import { GoodsState } from '../../data/GoodsState';
import { RedDotKey } from '../../data/RedDotKey';
import { Switch } from '../../data/SwitchKey';
import { SDKMgr } from '../../platform/SDKMgr';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { ActModule } from '../ActModule';
import type { ActTask } from '../task/ActTask';

// What the player does in the host's community is rewarded by an activity.

/** [kind, progress] of tasks, as the host tells it. */
export type HostProgress = readonly (readonly [kind: number, value: number])[];

/** Kinds of its tasks that are not only counted. */
const [DESKTOP, FOLLOW, LIKE, SIGN_IN] = [1100, 1106, 1108, 1109];
/** So many likes make a day count, where the host asks for them. */
const LIKES = 2;

type Row = readonly [code: number, goals: readonly number[], rewards: unknown, kind: number, desc: string];

const isOn = (key: (typeof Switch)[keyof typeof Switch]) => Boolean(SDKMgr.Ins.getSwitch<unknown>(key, false));

/** The rows and the player's tasks; nothing until both are there. */
function community(): { rows: readonly Row[]; tasks: readonly ActTask[] } | undefined {
  const info = ActModule.Ins.getInfo<[unknown, Row[]?]>(EATYE.Act335);
  const data = ActModule.Ins.getData<{ tasks?: ActTask[] }>(EATYE.Act335);
  return info && data && { rows: listOf<Row>(info.config?.[1]), tasks: listOf<ActTask>(data.tasks) };
}

/** All tasks of one kind share their progress. */
export function communityTaskState([code, [goal = 0], , kind]: Row, tasks: readonly ActTask[]): GoodsState {
  const ofKind = tasks.filter(({ taskType }) => taskType === kind);
  if (ofKind.some(task => task.code === code && task.received)) return GoodsState.RECEIVED;
  return (ofKind.at(-1)?.key ?? 0) >= goal ? GoodsState.CANGET : GoodsState.UNFINISHED;
}

export function linkCommunityDots(): void {
  const { CommunityWelfare, CommunityTaskHub, CommunityTaskSpecial, CommunityTasks } = RedDotKey;
  const dots = RedDotMgr.Ins;
  if (isOn(Switch.CommunityLikeGate)) {
    dots.addDotChildren(CommunityTaskHub, [CommunityTaskSpecial, CommunityTasks]);
  } else {
    if (isOn(Switch.CommunitySignTaskTab)) dots.addDotChildren(CommunityWelfare, CommunityTasks);
    if (isOn(Switch.CommunitySignInTab)) dots.addDotChildren(CommunityWelfare, CommunityTaskSpecial);
  }
  dots.registerDotCheck(CommunityTaskSpecial, canSignIn);
  dots.registerDotCheck(CommunityTasks, hasTaskLeft);
}

/** Today is not counted yet, or a reward is waiting. */
function canSignIn(): boolean {
  const { rows = [], tasks = [] } = community() ?? {};
  const isDue = tasks.some(({ taskType, received, dt }) => taskType === SIGN_IN && !received && !dt);
  const days = rows.filter(([, , , kind]) => kind === SIGN_IN);
  return days.some(row => isDue || communityTaskState(row, tasks) === GoodsState.CANGET);
}

/** Something is left to do. The others have places of their own. */
function hasTaskLeft(): boolean {
  const { rows = [], tasks = [] } = community() ?? {};
  const listed = rows.filter(([, , , kind]) => ![SIGN_IN, FOLLOW, DESKTOP].includes(kind));
  return listed.some(row => communityTaskState(row, tasks) !== GoodsState.RECEIVED);
}

/** Only what the server doesn't know yet goes on to it. A day counts once. */
export function reportTaskProgress(progress: HostProgress): void {
  const { tasks } = community() ?? {};
  if (!tasks) return;
  const likes = progress.find(([kind]) => kind === LIKE)?.[1] ?? 0;
  const mayCountDay = likes >= LIKES || !isOn(Switch.CommunityLikeGate);
  const news = progress.flatMap(([kind, value]): HostProgress => {
    const task = tasks.findLast(({ taskType }) => taskType === kind);
    if (kind !== SIGN_IN) return task?.key === value ? [] : [[kind, value]];
    return mayCountDay && !task?.dt ? [[kind, (task?.key ?? 0) + 1]] : [];
  });
  if (!news.length) return;
  ActModule.Ins.doActionNotifyFirst({ code: EATYE.Act335, jsonArgs: JSON.stringify({ tasks: news }) });
}
