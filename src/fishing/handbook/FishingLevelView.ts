import { TaskKind } from '../../bag/task/TaskEnum';
import { TaskModule } from '../../bag/task/TaskModule';
import { TaskModuleEventType } from '../../bag/task/TaskModuleEventType';
import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { NO_RISE, type RiseRow, type UpArrowLabel } from '../../ui/common/attr/UpArrowLabel';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ProgressBarEx } from '../../ui/widgets/ProgressBarEx';
import { canBreakThrough } from '../canBreakThrough';
import { FishingModule } from '../FishingModule';
import { FishingModuleEventType } from '../FishingModuleEventType';
import { FishingProxy } from '../FishingProxy';
import type { FishingTaskItem } from '../FishingTaskItem';
import { FishingIslandTable, type SoulMasterRow, SoulMasterTable } from '../fishingTables';
import { sampleHandbook } from './sampleHandbook';

/** 魂师: how good the player is at fishing spirits, and what the next level brings. Before some levels come tasks. */
@RegisterClass('FishingLevelView')
export class FishingLevelView extends PopupView {
  private readonly title = this.c('title', GameLabel);
  private readonly rank = this.c('rank', GameLabel);
  private readonly exp = this.c('exp', ProgressBarEx);
  private readonly rises = this.c('rises', LayoutListView<UpArrowLabel>);
  private readonly island = this.g('island');
  private readonly islandName = this.c('islandName', GameLabel);
  private readonly stateLabel = this.c('state', GameLabel);
  private readonly breaking = this.g('breaking');
  private readonly tasks = this.c('tasks', LayoutListView<FishingTaskItem>);
  private readonly hint = this.c('hint', GameLabel);
  private readonly breakPlace = this.g('breakPlace');
  private readonly breakBtn = this.c('breakBtn', ColorBtn);
  private readonly breakDot = this.g('breakDot');
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(FishingModule.Ins, FishingModuleEventType.InfoChanged, this.refresh);
    this.listen(FishingModule.Ins, FishingModuleEventType.MasterExpChanged, this.refresh);
    this.listen(TaskModule.Ins, TaskModuleEventType.LevelTasksUpdated, this.refresh);
    this.listen(this.breakBtn, TouchEventType.Click, this.breakThrough);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    const { masterLevel = 1, masterExp = 0 } = FishingModule.Ins.info ?? {};
    const row = SoulMasterTable.get(masterLevel);
    const next = SoulMasterTable.get(masterLevel + 1);
    this.title.string = `魂师等级Lv.${masterLevel}`;
    this.rank.string = row?.name ?? '';
    this.exp.node.active = next !== undefined;
    this.exp.init(masterExp, row?.exp ?? 0);
    this.rises.items = row ? risesOf(row, next) : [];
    const islands = FishingIslandTable.store.getValues().toArray();
    const opened = next && islands.findLast(({ unlockLevel }) => unlockLevel === next.level);
    this.island.active = opened !== undefined;
    this.islandName.string = opened?.name ?? '';
    const pending = nextBreak(masterLevel);
    const isDue = pending?.level === masterLevel;
    if (!next) this.stateLabel.string = '已满级';
    else if (isDue) this.stateLabel.string = '已到达等级上限，突破后可继续提升';
    else this.stateLabel.string = pending ? '尚未到达等级上限，无法进行突破' : '引得精怪即可提升魂师经验';
    this.breaking.active = pending !== undefined;
    if (pending) this.showBreak(pending, isDue);
  }

  private showBreak(pending: SoulMasterRow, isDue: boolean): void {
    this.hint.node.active = !isDue;
    this.hint.string = `任务完成且魂师等级达到${pending.level}级可突破`;
    this.breakPlace.active = isDue;
    this.breakDot.active = canBreakThrough();
    this.tasks.items = taskRows(pending);
  }

  private breakThrough(): void {
    if (canBreakThrough()) FishingProxy.Ins.masterBreak([() => toast.show('突破成功')]);
    else toast.show('突破任务尚未完成');
  }
}

/** What the next level makes of this one. */
function risesOf({ level, attrs }: SoulMasterRow, next?: SoulMasterRow): RiseRow[] {
  const rises: RiseRow[] = [{ name: '当前等级', leftAttr: level, rightAttr: next?.level ?? NO_RISE }];
  const [attr] = listOf(attrs);
  if (!attr) return rises;
  const [kind, value] = attr;
  const [[, nextValue] = [0, 0]] = listOf(next?.attrs);
  const suffix = EntityConfigUtil.attrSuffix(kind);
  rises.push({
    name: EntityConfigUtil.fishAttrName(kind),
    leftAttr: EntityConfigUtil.formatFishAttr(kind, value),
    leftSuffix: suffix,
    rightAttr: next ? EntityConfigUtil.formatFishAttr(kind, nextValue) : NO_RISE,
    rightSuffix: suffix,
    showBackground: true,
  });
  return rises;
}

/** The first level from here on whose tasks aren't over. */
function nextBreak(from: number): SoulMasterRow | undefined {
  const broken = listOf(FishingModule.Ins.info?.brokenLevels);
  const isPending = ({ level, breakTasks }: SoulMasterRow) =>
    level >= from && listOf(breakTasks).length > 0 && !broken.includes(level);
  return SoulMasterTable.store.find(isPending);
}

/** Without those that the player doesn't have. */
function taskRows({ breakTasks }: SoulMasterRow): FishingTaskItem['data'][] {
  const tasks = TaskModule.Ins.tasksOf(TaskKind.FishLevel).filter(({ code }) => listOf(breakTasks).includes(code));
  return tasks.map(({ config, key, target, isDone }) => ({
    title: `${config.desc}:`,
    taskProgress: `${key}/${target}`,
    isGot: isDone,
  }));
}

sampleArgs(FishingLevelView, () => void sampleHandbook());
