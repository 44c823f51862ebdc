import { ActModule } from '../../activity/ActModule';
import { RegisterClass } from '../../core/base/RegisterClass';
import { DeviceInfo } from '../../core/device/DeviceInfo';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TickMgr } from '../../core/time/TickMgr';
import { drivers } from '../../engine/drivers';
import { instantiate } from '../../engine/instantiate';
import { EmbeddedView } from '../../ui/view/EmbeddedView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { TaskModule } from './TaskModule';
import { type TaskPopInfo, TaskPopType } from './TaskPopInfo';
import { TaskPopView } from './TaskPopView';

/** Tips that stay on the screen. */
const MaxNum = 2;

/** The tips at the top of the screen. A new one comes from above and pushes the others down. */
@RegisterClass('TaskPopLayer')
export class TaskPopLayer extends EmbeddedView {
  override blockInput = false;
  override closeSound = false;
  override coverNotch = true;
  private readonly template = this.g('tip');
  /** The newest first. */
  private tips: TaskPopView[] = [];
  private leaving: TaskPopView[] = [];
  private spare: TaskPopView[] = [];

  protected override onInit(): void {
    this.template.removeFromParent();
  }

  protected override onShow(): void {
    TickMgr.Ins.addLateTicker(this);
    this.untilHidden(() => TickMgr.Ins.removeLateTicker(this));
  }

  protected override onHide(): void {
    for (const tip of [...this.tips, ...this.leaving]) this.recycle(tip);
    this.tips = [];
    this.leaving = [];
  }

  /** Each frame brings one tip at most. */
  lateTick(dt: number): void {
    const { popQueue } = TaskModule.Ins;
    if (popQueue[0] && popQueue[0].dueAt <= drivers.clock.now()) this.showPop(popQueue.shift()!.info);
    this.arrange();
    for (const tip of [...this.tips, ...this.leaving]) tip.move(dt);
    const gone = this.leaving.filter(({ hasArrived }) => hasArrived);
    this.leaving = this.leaving.filter(tip => !gone.includes(tip));
    for (const tip of gone) this.recycle(tip);
    if (!popQueue.length && !this.tips.length && !this.leaving.length) UIMgr.Ins.close(this.name);
  }

  private showPop(info: TaskPopInfo): void {
    const known = this.tips.find(tip => tip.info.popType === info.popType && tip.info.code === info.code);
    const tip = known ?? this.spare.pop() ?? this.makeTip();
    tip.updateInfo(info);
    if (known) return;
    this.root!.addChild(tip.root!);
    tip.root!.y = this.placeY(-1);
    tip.showRoot();
    this.tips.unshift(tip);
  }

  private makeTip(): TaskPopView {
    const tip = new TaskPopView();
    tip.init(instantiate(this.template));
    tip.root!.on('touch-end', () => this.follow(tip.info));
    return tip;
  }

  /** Whose time is over goes back up, and who has no place fades. */
  private arrange(): void {
    const expired = this.tips.filter(({ isExpired }) => isExpired);
    const others = this.tips.filter(tip => !expired.includes(tip));
    others.forEach((tip, place) => {
      tip.toY = this.placeY(place);
    });
    for (const tip of expired) tip.toY = this.placeY(-1);
    for (const tip of others.slice(MaxNum)) tip.isFading = true;
    this.tips = others.slice(0, MaxNum);
    this.leaving.push(...expired, ...others.slice(MaxNum));
  }

  /** The place before the first one is just out of sight. */
  private placeY(place: number): number {
    const { height } = this.template;
    return (this.root!.height - height) / 2 - DeviceInfo.Ins.topInset - place * height;
  }

  private recycle(tip: TaskPopView): void {
    tip.hide();
    tip.isFading = false;
    tip.root!.removeFromParent();
    this.spare.push(tip);
  }

  private follow({ popType, jumpTarget = 0 }: TaskPopInfo): void {
    if (popType === TaskPopType.Task) UIMgr.Ins.open('TaskPopup', ViewLayerType.Window, { tab: jumpTarget });
    if (popType !== TaskPopType.Activity) return;
    UIMgr.Ins.closeLayer(ViewLayerType.Window);
    ActModule.Ins.openAct(jumpTarget);
  }

  protected override onDestroy(): void {
    for (const tip of this.spare) tip.dispose();
    this.spare = [];
    this.template.destroy();
  }
}

sampleArgs(TaskPopLayer, () => {
  for (const [code, curValue] of [20, 12, 20, 5, 20].entries()) {
    const info = { title: '成就任务', descStr: '在冒险中累计取胜20波', code, curValue, maxValue: 20 };
    TaskModule.Ins.popQueue.push({ info, dueAt: drivers.clock.now() + code * 1500 });
  }
  return undefined;
});
