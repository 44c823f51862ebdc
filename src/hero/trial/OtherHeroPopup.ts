import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { ResPath } from '../../core/res/ResPath';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { EffectIconItem } from '../../ui/common/item/EffectIconItem';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import { HeroModule } from '../HeroModule';
import { HeroModuleEventType } from '../HeroModuleEventType';
import { HeroSpine } from '../model/HeroSpine';
import { HeroTrialModule, type TrialStage } from './HeroTrialModule';
import type { HeroTrialStageCell } from './HeroTrialStageCell';
import { HeroTrialTeamView } from './HeroTrialTeamView';
import { sampleTrials } from './sampleTrials';

/** So many more stages show when the ones before are passed. */
const GROUP = 5;
/** Seconds, to a stage that was out of sight. */
const SCROLL_TIME = 0.2;

/** The stages of one kind of trial, as far as the player can see them. */
@RegisterClass('OtherHeroPopup')
export class OtherHeroPopup extends PopupView<{ type: number }> {
  private readonly model = this.c('model', HeroSpine);
  private readonly enemyName = this.c('enemyName', GameLabel);
  private readonly list = this.c('stages', ScrollListView<HeroTrialStageCell>);
  private readonly rewards = this.c('rewards', ScrollListView<EffectIconItem>);
  private readonly prevBtn = this.c('prevBtn', ColorBtn);
  private readonly nextBtn = this.c('nextBtn', ColorBtn);
  private readonly fightBtn = this.c('fightBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private stages: readonly TrialStage[] = [];
  /** The first one that isn't passed; -1 when all are. */
  private current = -1;
  /** Whom the player looks at. */
  private selected = -1;

  override onOpen(): void {
    this.selected = -1;
  }

  protected override onShow(): void {
    this.listen(HeroModule.Ins, HeroModuleEventType.TrialInfoReady, () => this.refresh());
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.prevBtn, TouchEventType.Click, () => this.select(this.selected - 1));
    this.listen(this.nextBtn, TouchEventType.Click, () => this.select(this.selected + 1));
    this.listen(this.fightBtn, TouchEventType.Click, () => {
      const { id } = this.stages[this.current]!;
      UIMgr.Ins.open(HeroTrialTeamView, ViewLayerType.Window, { type: this.args.type, id });
    });
    const onStage = (_: unknown, index: number) => this.select(index);
    this.list.addClickHandler(onStage);
    this.untilHidden(() => this.list.removeClickHandler(onStage));
  }

  override refresh(): void {
    const { info } = HeroModule.Ins.trialData;
    if (!info?.teams?.length) {
      toast.show(info ? '暂无试炼阵容' : '获取数据失败');
      this.close();
      return;
    }
    const trials = HeroTrialModule.Ins;
    const all = trials.stagesOf(this.args.type);
    this.current = all.findIndex(stage => !trials.isPassed(stage));
    this.stages = this.current < 0 ? all : all.slice(0, GROUP * (Math.floor(this.current / GROUP) + 1));
    if (!this.stages[this.selected]) {
      this.list.scrollToIndex(Math.max(0, this.stages.length - GROUP));
      this.selected = this.current < 0 ? all.length - 1 : this.current;
    }
    this.showStages();
  }

  private select(index: number): void {
    const isBack = index < this.selected;
    if (!this.list.getCellNode(index)) this.list.scrollToIndex(isBack ? index : index - GROUP + 1, SCROLL_TIME);
    this.selected = index;
    this.showStages();
  }

  private showStages(): void {
    const trials = HeroTrialModule.Ins;
    this.list.updateItems(
      this.stages.map((stage, index) => ({
        index,
        code: trials.leaderOf(stage)?.code ?? 0,
        selected: index === this.selected,
        hasPass: trials.isPassed(stage),
      })),
    );
    this.showSelected(this.stages[this.selected]);
  }

  private showSelected(stage: TrialStage | undefined): void {
    const leader = stage && HeroTrialModule.Ins.leaderOf(stage);
    const isPassed = stage !== undefined && HeroTrialModule.Ins.isPassed(stage);
    this.model.node.active = leader !== undefined;
    if (leader) this.model.code = leader.code;
    NodeUtil.setGrey(this.model.node, isPassed);
    this.enemyName.string = leader ? (HeroModule.Ins.heroName(leader.code) ?? '') : '敬请期待';
    this.rewards.items = ((leader && stage?.rewards) ?? []).map(([kind, code, num]) => ({
      vo: { kind, code, num },
      choseSource: ResPath.commonPath('got'),
      chosen: isPassed,
      setGrey: isPassed,
    }));
    this.fightBtn.node.active = leader !== undefined && this.selected === this.current;
    this.prevBtn.node.active = this.selected > 0;
    this.nextBtn.node.active = this.selected < this.stages.length - 1;
  }
}

sampleArgs(OtherHeroPopup, () => {
  sampleTrials();
  return { type: 801 };
});
