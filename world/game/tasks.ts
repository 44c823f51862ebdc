import { AchievementLevelTable } from '../../src/bag/AchievementLevelTable';
import type { Thing } from '../../src/bag/item/ItemTable';
import { TaskKind } from '../../src/bag/task/TaskEnum';
import { TaskMsg } from '../../src/bag/task/TaskMsg';
import { TaskBoxTable, TaskGoalTable, type TaskRow, TaskTable, TaskWeekBoxTable } from '../../src/bag/task/taskTables';
import type { DataTable } from '../../src/core/tables/defineTable';
import { EntityType } from '../../src/data/EntityType';
import { VirtualItemType } from '../../src/data/VirtualItemType';
import { today } from '../clock';
import { filled, thingsIn } from '../tables/filled';
import { Adventure } from './adventure';
import { countWith, Deed, onDeed } from './deeds';
import { PlayerRole } from './role';
import { answers } from './server/answers';
import type { Player } from './server/Player';
import { give } from './things';

const { Daily, Week, Achievement } = TaskKind;
const REFUSED = { err: 1 };

/** The tasks of one kind that a player has, with the points that they have brought. */
class TaskList {
  exp = 0;
  readonly claimedBoxes: number[] = [];
  private readonly claimed = new Set<number>();

  constructor(
    readonly kind: TaskKind,
    private readonly points: VirtualItemType,
    private readonly table: DataTable<TaskRow> = TaskGoalTable,
    /** What the player has done since the list began. */
    private readonly counts = new Map<Deed, number>(),
  ) {}

  count(deed: Deed, num: number): void {
    this.counts.set(deed, countWith(this.counts.get(deed) ?? 0, deed, num));
  }

  /** All of them, or those that a deed brings forward. */
  tasks(deed?: Deed) {
    return this.rows
      .filter(({ code, condType }) => !deed || (condType === deed && !this.claimed.has(code)))
      .map(({ code, condType }) => ({ code, key: this.counts.get(condType) ?? 0, claimed: this.claimed.has(code) }));
  }

  isClaimable(code: number): boolean {
    const row = this.rows.find(row => row.code === code);
    return Boolean(row) && !this.claimed.has(code) && (this.counts.get(row!.condType) ?? 0) >= row!.target[0]!;
  }

  /** What the task gives besides its points, and what stands in its place from now on. */
  claim(code: number) {
    const place = this.rows.findIndex(row => row.code === code);
    this.claimed.add(code);
    const things = thingsIn(this.table, code, 'rewards');
    const isPoints = ([kind, code]: Thing) => kind === EntityType.Exp && code === this.points;
    this.exp += things.find(isPoints)?.[2] ?? 0;
    return { things: things.filter(thing => !isPoints(thing)), task: this.tasks()[place]! };
  }

  /** Achievements of a sort come one after the other: the first that isn't claimed, else the last one. */
  private get rows(): TaskRow[] {
    const rows = [...filled(this.table).store.getValues()].filter(({ kind }) => kind === this.kind);
    if (this.kind !== Achievement) return rows;
    const next = new Map<number, TaskRow>();
    for (const row of rows) {
      const before = next.get(row.condType);
      if (!before || this.claimed.has(before.code)) next.set(row.condType, row);
    }
    return [...next.values()];
  }
}

const newDaily = () => new TaskList(Daily, VirtualItemType.DailyPoints);
const newWeekly = () => new TaskList(Week, VirtualItemType.WeeklyPoints);

/** What a player is asked to do today, this week, and ever. */
export class PlayerTasks {
  private day = 0;
  private daily = newDaily();
  private weekly = newWeekly();
  private readonly achievements: TaskList;
  private readonly claimedLevels: number[] = [];

  constructor(player: Player) {
    const reached = new Map([
      [Deed.LevelReached, player.get(PlayerRole).info.level],
      [Deed.StageReached, player.get(Adventure).stage],
    ]);
    this.achievements = new TaskList(Achievement, VirtualItemType.AchievePoints, TaskTable, reached);
  }

  /** Whoever asks on a new day has come back. */
  get lists(): readonly TaskList[] {
    const day = today();
    if (day !== this.day) {
      this.daily = newDaily();
      if (weekOf(day) !== weekOf(this.day)) this.weekly = newWeekly();
      this.day = day;
      for (const list of [this.daily, this.weekly, this.achievements]) list.count(Deed.LoggedIn, 1);
    }
    return [this.daily, this.weekly, this.achievements];
  }

  listOf(kind: TaskKind): TaskList | undefined {
    return this.lists.find(list => list.kind === kind);
  }

  /** The level that the points of the achievements make. */
  get levelInfo() {
    const rows = [...filled(AchievementLevelTable).store.getValues()];
    let { exp } = this.achievements;
    let place = 0;
    while (place < rows.length - 1 && exp >= rows[place]!.exp) exp -= rows[place++]!.exp;
    return { level: rows[place]!.level, claimedLevels: this.claimedLevels, exp };
  }

  /** For players who have been here for long: they have taken what they have earned. */
  settle(): void {
    const nextDue = () => this.achievements.tasks().find(({ code }) => this.achievements.isClaimable(code));
    for (let due = nextDue(); due; due = nextDue()) this.achievements.claim(due.code);
    for (let level = 2; this.claimLevel(level); level++);
  }

  claimLevel(level: number): boolean {
    const isDue = level > 1 && level <= this.levelInfo.level && !this.claimedLevels.includes(level);
    if (isDue) this.claimedLevels.push(level);
    return isDue;
  }
}

/** Weeks begin on Mondays. */
const weekOf = (day: number) => Math.floor((day + 3) / 7);

onDeed((player, deed, num) => {
  const { lists } = player.get(PlayerTasks);
  for (const list of lists) list.count(deed, num);
  const tasks = lists.flatMap(list => list.tasks(deed));
  if (tasks.length) player.push(TaskMsg, 'taskP', { tasks });
});

function claim(player: Player, kind: TaskKind, codes: readonly number[]) {
  const list = player.get(PlayerTasks).listOf(kind);
  const due = codes.filter(code => list?.isClaimable(code));
  if (!list || !due.length) return REFUSED;
  const claimed = due.map(code => list.claim(code));
  player.afterAnswer(() => tellPoints(player, kind));
  return {
    rewardInfo: give(
      player,
      claimed.flatMap(({ things }) => things),
    ),
    tasks: claimed.map(({ task }) => task),
  };
}

function tellPoints(player: Player, kind: TaskKind): void {
  const tasks = player.get(PlayerTasks);
  const info = tasks.listOf(kind);
  if (kind === Daily) player.push(TaskMsg, 'dailyPush', { dayInfo: info, kind });
  if (kind === Week) player.push(TaskMsg, 'weeklyPush', { weeklyInfo: info, kind });
  if (kind === Achievement) player.push(TaskMsg, 'levelPush', { levelInfo: tasks.levelInfo });
}

/** What is in the boxes that open at so many points; nothing if one of them doesn't. */
function openBoxes(player: Player, kind: typeof Daily | typeof Week, pros: readonly number[] = []) {
  const { exp, claimedBoxes } = player.get(PlayerTasks).listOf(kind)!;
  const table = kind === Daily ? TaskBoxTable : TaskWeekBoxTable;
  const isDue = (points: number) => filled(table).get(points) && points <= exp && !claimedBoxes.includes(points);
  if (!pros.length || !pros.every(isDue)) return undefined;
  claimedBoxes.push(...pros);
  return give(
    player,
    pros.flatMap(points => thingsIn(table, points, 'rewards')),
  );
}

const tasksOf = ({ kind }: { kind: TaskKind }, player: Player) => ({
  tasks: player.get(PlayerTasks).listOf(kind)?.tasks(),
});

export const tasks = answers(TaskMsg, {
  taskList: tasksOf,
  taskQuery: tasksOf,
  taskClaim: ({ kind, code }, player) => claim(player, kind, [code]),
  taskClaimKind: ({ kind }, player) =>
    claim(
      player,
      kind,
      (tasksOf({ kind }, player).tasks ?? []).map(({ code }) => code),
    ),

  levelGet: (_request, player) => ({ levelInfo: player.get(PlayerTasks).levelInfo }),
  levelClaim({ level }, player) {
    const tasks = player.get(PlayerTasks);
    if (!tasks.claimLevel(level)) return REFUSED;
    return { rewardInfo: give(player, thingsIn(AchievementLevelTable, level, 'rewards')), levelInfo: tasks.levelInfo };
  },

  dailyGet: (_request, player) => ({ dayInfo: player.get(PlayerTasks).listOf(Daily) }),
  dailyBox({ pros }, player) {
    const rewardInfo = openBoxes(player, Daily, pros);
    return rewardInfo ? { rewardInfo, dayInfo: player.get(PlayerTasks).listOf(Daily) } : REFUSED;
  },
  weeklyGet: (_request, player) => ({ weeklyInfo: player.get(PlayerTasks).listOf(Week) }),
  weeklyBox({ pros }, player) {
    const rewardInfo = openBoxes(player, Week, pros);
    return rewardInfo ? { rewardInfo, weeklyInfo: player.get(PlayerTasks).listOf(Week) } : REFUSED;
  },

  taskAll(_request, player) {
    const { lists, levelInfo } = player.get(PlayerTasks);
    const [dayInfo, weeklyInfo] = lists;
    return {
      tasks: Object.fromEntries(lists.map(list => [list.kind, { tasks: list.tasks() }])),
      dayInfo,
      weeklyInfo,
      levelInfo,
    };
  },

  // Nobody has such tasks.
  taskIdQuery: () => ({}),
  taskIdClaim: () => REFUSED,
  orderRefresh: () => REFUSED,
});
