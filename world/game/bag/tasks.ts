import { AchievementLevelTable } from '../../../src/bag/AchievementLevelTable';
import type { Thing } from '../../../src/bag/item/ItemTable';
import { TaskKind } from '../../../src/bag/task/TaskEnum';
import { TaskMsg } from '../../../src/bag/task/TaskMsg';
import { TaskBoxTable, TaskTable, TaskWeekBoxTable } from '../../../src/bag/task/taskTables';
import { VirtualItemType } from '../../../src/data/VirtualItemType';
import { today, weekOf } from '../../clock';
import { filled, settingOf, thingsIn } from '../../tables/filled';
import { Adventure } from '../adventure/adventure';
import { Deed, onDeed } from '../deeds';
import { Bounties } from '../fishing/bounties';
import { PlayerRole } from '../player/role';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { TaskList } from './TaskList';

const { Daily, Week, Achievement, FishLevel, FishGear } = TaskKind;
const REFUSED = { err: 1 };

const newDaily = () => new TaskList(Daily, VirtualItemType.DailyPoints);
const newWeekly = () => new TaskList(Week, VirtualItemType.WeeklyPoints);

/** What a player is asked to do today, this week, and ever. */
export class PlayerTasks {
  private day = 0;
  private daily = newDaily();
  private weekly = newWeekly();
  private readonly achievements: TaskList;
  /** They come before some levels of the soul master, and of the tackle. */
  private readonly fishing = [new TaskList(FishLevel), new TaskList(FishGear)];
  private readonly claimedLevels: number[] = [];

  constructor(private readonly player: Player) {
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
    return [this.daily, this.weekly, this.achievements, this.player.today(Bounties), ...this.fishing];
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

  /** With all orders: the client takes them for a new set. */
  orderRefresh({ code }, player) {
    const bounties = player.today(Bounties);
    const costInfo = bounties.isOpen(code) && charge(player, settingOf<Thing[]>('FishBountyRefreshCost').slice(0, 1));
    if (!costInfo) return REFUSED;
    bounties.replace(code);
    return { tasks: bounties.tasks(), costInfo };
  },
});
