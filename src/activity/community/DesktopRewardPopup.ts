import { TaskCondition } from '../../bag/task/TaskEnum';
import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { TimerMgr } from '../../core/time/TimerMgr';
import { BtnColor } from '../../data/BtnColor';
import { GoodsState } from '../../data/GoodsState';
import { addToPrograms } from '../../platform/community/hostCommunity';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { toRecords } from '../../ui/common/item/ItemGrid';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { sampleArgs } from '../../ui/view/samples';
import { ActModule } from '../ActModule';
import type { ActArgs } from '../view/ActWindow';
import { communityRows } from './communityRows';
import type { HostTaskData } from './communityTask';
import type { DesktopRewardCell } from './DesktopRewardCell';
import { HostTaskPanel } from './HostTaskPanel';
import { sampleProgress } from './sampleProgress';

/** For `getDaily`: no host tells whether the game is on the desktop. */
const ADDED = 'desktopAdded';
/** Seconds. */
const ADDING = 2;

/** For players who keep the game on their desktop and among their programs at the host. */
@RegisterClass('DesktopRewardPopup')
export class DesktopRewardPopup extends HostTaskPanel {
  readonly list = this.c('list', LayoutListView<DesktopRewardCell>);
  readonly desktopBtn = this.c('desktopBtn', ColorBtn);
  readonly programBtn = this.c('programBtn', ColorBtn);
  private isOnDesktop = false;
  private isProgram = false;
  private adding = 0;

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.isOnDesktop = this.isProgram = false;
    const [row] = communityRows(kind => kind === TaskCondition.AddDesktop);
    if (!row) return;
    const { id = 0, status } = row;
    const tasks = listOf(ActModule.Ins.getData<HostTaskData>(this.code)?.tasks);
    const task = tasks.find(({ code, taskType }) => code === id && taskType === TaskCondition.AddDesktop);
    const claimed = status === GoodsState.RECEIVED;
    this.isProgram = claimed || (task?.key ?? 0) > 0;
    this.isOnDesktop = claimed || Boolean(UserCacheMgr.Ins.getDaily(ADDED));
    this.showButtons();
    const claimable = !claimed && this.isOnDesktop && this.isProgram;
    const btnFun = () => this.claim({ id, status: GoodsState.CANGET });
    this.list.items = toRecords(row.rewards).map(entity => ({ entity, claimed, claimable, btnFun }));
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.desktopBtn, TouchEventType.Click, this.addToDesktop);
    this.listen(this.programBtn, TouchEventType.Click, () => {
      if (this.isProgram) toast.show('已添加');
      else addToPrograms();
    });
  }

  protected override onHide(): void {
    super.onHide();
    this.stopAdding();
  }

  private showButtons(): void {
    showAdded(this.desktopBtn, '添加桌面', this.isOnDesktop);
    showAdded(this.programBtn, '添加小程序', this.isProgram);
  }

  private addToDesktop(): void {
    if (this.isOnDesktop) toast.show('已添加');
    else this.adding ||= TimerMgr.Ins.once(ADDING, () => this.onAdded());
  }

  /** The reward can be claimed when the tab opens again. */
  private onAdded(): void {
    this.adding = 0;
    this.isOnDesktop = true;
    UserCacheMgr.Ins.setDaily(ADDED, { data: 1 });
    toast.show('添加成功');
    this.refresh();
  }

  private stopAdding(): void {
    TimerMgr.Ins.remove(this.adding);
    this.adding = 0;
  }
}

function showAdded(button: ColorBtn, caption: string, isAdded: boolean): void {
  button.string = isAdded ? `已${caption}` : caption;
  button.color = isAdded ? BtnColor.GRAY : BtnColor.YELLOW;
}

sampleArgs(DesktopRewardPopup, sampleProgress);
