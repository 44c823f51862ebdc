import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { ResPath } from '../../../core/res/ResPath';
import { BtnColor } from '../../../data/BtnColor';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { activityDotKey } from '../../../data/RedDotKey';
import { HeroSpine } from '../../../hero/model/HeroSpine';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { View } from '../../../ui/view/View';
import { TabBar } from '../../../ui/widgets/TabBar';
import { ActRegistry } from '../../ActRegistry';
import type { ActRewardRow, ActRewardStateItem } from '../../view/ActRewardStateItem';
import { type ActArgs, ActWindow } from '../../view/ActWindow';
import { passOf } from '../pass/PassAct';
import { PassWindow } from '../pass/PassWindow';
import { isDue, type PassRow } from '../pass/passes';
import type { HonorPassAct } from './HonorPassAct';
import type { HonorTaskAct } from './HonorTaskAct';
import { type HonorClaim, HonorClaimKind } from './honorPass';
import type { HonorTaskClaim } from './honorTasks';
import { sampleHonorPass } from './sampleStagePass';

const { Act303: REWARDS, Act306: TASKS } = EATYE;

const tabs = [
  { index: REWARDS, text: '奖励', notice: activityDotKey(REWARDS) },
  { index: TASKS, text: '挑战', notice: activityDotKey(TASKS) },
];

/** The honour pass: its levels, and tasks beside them. */
@RegisterClass('ActHonorPassView')
export class ActHonorPassView extends PassWindow(ActWindow(View)) {
  override isFullScreen = true;
  protected override readonly boughtTexts = ['已激活', '高级密令已激活'] as const;
  private readonly hero = this.c('hero', HeroSpine);
  private readonly paidBtn = this.c('paidBtn', ColorBtn);
  readonly tabBar = this.c('tabBar', TabBar);
  private readonly track = this.g('track');
  readonly allBtn = this.c('allBtn', ColorBtn);
  readonly tasks = this.c('tasks', ScrollListView<ActRewardStateItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override get shownActs(): readonly number[] {
    return [REWARDS, TASKS];
  }

  protected override get offerText(): string {
    return '激 活';
  }

  protected override onInit(): void {
    this.tabBar.onSelect = () => this.showTab();
  }

  /** Either activity leads here, to its tab. */
  override onOpen(args: ActArgs): void {
    super.onOpen({ ...args, actId: REWARDS });
    this.tabBar.selectedIndex = args?.actId ?? REWARDS;
  }

  override refresh(): void {
    super.refresh();
    this.badge.source = ResPath.iconPath('medal');
    this.lb_tip.string = '完成日常历练，提升荣耀令等级';
    this.hero.code = passOf<HonorPassAct>(REWARDS).hero;
    this.tabBar.setData(tabs);
    this.showTab();
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.paidBtn, TouchEventType.Click, this.onBuy);
    this.listen(this.allBtn, TouchEventType.Click, this.claimAll);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private showTab(): void {
    const isOnTasks = this.tabBar.selectedIndex === TASKS;
    this.track.active = !isOnTasks;
    this.tasks.node.active = isOnTasks;
    const { rows } = ActRegistry.Ins.getActConfig(TASKS) as HonorTaskAct;
    this.tasks.updateItems(rows.map(row => ({ ...row, btnFunc: this.claimTask })));
  }

  protected override showRows(rows: readonly PassRow[]): void {
    super.showRows(rows);
    this.allBtn.color = rows.some(isDue) ? BtnColor.YELLOW : BtnColor.GRAY;
  }

  protected override onJump(): void {
    if (this.pass.progress.need) UIMgr.Ins.open('TaskPopup', ViewLayerType.Window);
    else toast.show('已满级');
  }

  private claimAll(): void {
    if (this.pass.rows.some(isDue)) this.act<HonorClaim>({ operT: HonorClaimKind.All, level: 0 });
    else toast.show('暂无可领取的奖励');
  }

  private readonly claimTask = ({ id = 0, status }: ActRewardRow): void => {
    if (status === GoodsState.CANGET) this.act<HonorTaskClaim>({ code: id }, {}, TASKS);
    else toast.show(status === GoodsState.RECEIVED ? '已领取' : '挑战尚未完成');
  };
}

sampleArgs(ActHonorPassView, sampleHonorPass);
