import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { NodePanel } from '../../../ui/view/NodePanel';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { AdvModule } from '../AdvModule';
import { AdvModuleEventType } from '../AdvModuleEventType';
import { AdvSectionTable } from '../AdvSectionTable';
import { claimableStage, nextRewardStage } from '../stageRewards';

/** How far the player is in the contest, and the next stage that gives something. */
@RegisterClass('StageProgress')
export class StageProgress extends NodePanel {
  private readonly stage = this.c('lb_stage', GameLabel);
  private readonly wave = this.c('lb_wave', GameLabel);
  private readonly rewardBtn = this.c('stageRewardBtn', ScaleButton);
  private readonly rewardStage = this.c('lb_rewardStage', GameLabel);
  private readonly rewardState = this.c('lb_rewardState', GameLabel);
  private readonly claimMark = this.g('claimMark');

  protected override onShow(): void {
    this.listen(AdvModule.Ins, AdvModuleEventType.StageChanged, () => this.refresh());
    this.listen(this.rewardBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open('AdvStageRewardPopup', ViewLayerType.Window);
    });
  }

  override refresh(): void {
    const { stageInfo } = AdvModule.Ins;
    if (!stageInfo) return;
    const { stage, wave } = stageInfo;
    this.stage.string = `第${stage}关`;
    this.wave.string = `${wave}/${AdvSectionTable.get(stage)?.waves.length ?? wave}`;
    const claimable = claimableStage(stageInfo);
    const next = claimable ?? nextRewardStage(stageInfo);
    this.claimMark.active = claimable !== undefined;
    this.rewardStage.string = next ? `第${next}关` : '';
    this.rewardState.string = claimable ? '可领取' : next ? '未通过' : '';
  }
}
