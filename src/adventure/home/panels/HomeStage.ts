import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { NodePanel } from '../../../ui/view/NodePanel';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { HangupRes } from '../../HangupRes';
import { RiskModule } from '../../RiskModule';
import { RiskModuleEventType } from '../../RiskModuleEventType';
import { RiskProxy } from '../../RiskProxy';
import { RiskStageTable } from '../../RiskStageTable';
import { WaveKindIcon } from '../../WaveKindIcon';

/** The dots stand for the waves before the one that the picture behind them shows. */
const DOTS = 6;
const FIRST_DOT = -45;
const DOTS_WIDTH = 108;
const SHOWN_WAVE = DOTS + 1;

const pictures = {
  passed: HangupRes.getUiPath('star_gold'),
  pending: HangupRes.getUiPath('star_grey'),
  claimable: HangupRes.getUiPath('gift_red'),
  locked: HangupRes.getUiPath('lock'),
};

const wavesOf = (stage: number) => RiskStageTable.get(stage)?.waves.length ?? 0;

/** How far the player is in the adventure, and the next stage that has a reward. */
@RegisterClass('HomeStage')
export class HomeStage extends NodePanel {
  private readonly stage = this.c('lb_stage', GameLabel);
  private readonly wave = this.c('lb_wave', GameLabel);
  private readonly dots = Array.from({ length: DOTS }, (_, i) => this.c(`dot${i}`, GameSprite));
  private readonly target = this.c('target', GameSprite);
  private readonly rewardBtn = this.c('rewardBtn', ColorBtn);
  private readonly rewardStage = this.c('lb_rewardStage', GameLabel);
  private readonly rewardState = this.c('lb_rewardState', GameLabel);
  private readonly rewardIcon = this.c('rewardIcon', GameSprite);
  private readonly claimMark = this.g('claimMark');

  protected override onShow(): void {
    this.listen(RiskModule.Ins, RiskModuleEventType.StageChanged, this.draw);
    this.listen(this.rewardBtn, TouchEventType.Click, this.onReward);
    this.draw();
  }

  private draw(): void {
    const { stageInfo } = RiskModule.Ins;
    if (!stageInfo) return;
    const { stage, wave } = stageInfo;
    const waves = wavesOf(stage);
    this.stage.string = `第${stage}关`;
    this.wave.string = `${wave}/${Math.max(waves, wave)}`;
    this.target.source = targetIcon(stage, waves);
    this.drawDots(wave, Math.min(DOTS, waves - 1));
    this.drawReward();
  }

  private drawDots(wave: number, count: number): void {
    this.dots.forEach((dot, i) => {
      dot.node.active = i < count;
      dot.node.x = FIRST_DOT + (i * DOTS_WIDTH) / Math.max(1, count);
      dot.source = i + 1 < wave ? pictures.passed : pictures.pending;
    });
  }

  private drawReward(): void {
    const next = RiskModule.Ins.nextRewardStage();
    const canClaim = next > 0 && this.hasPassed(next);
    this.rewardStage.string = next ? `第${next}关` : '';
    this.rewardState.string = canClaim ? '可领取' : next ? '未解锁' : '';
    this.rewardIcon.source = canClaim ? pictures.claimable : pictures.locked;
    this.claimMark.active = canClaim;
  }

  private hasPassed(stage: number): boolean {
    return stage <= (RiskModule.Ins.stageInfo?.record ?? 0);
  }

  private onReward(): void {
    const stageId = RiskModule.Ins.nextRewardStage();
    if (!stageId) return;
    if (this.hasPassed(stageId)) {
      RiskProxy.Ins.stageReward({ id: stageId });
      return;
    }
    toast.show(`${stageId}关可领取`);
    UIMgr.Ins.open('StageRewardPreviewPopup', ViewLayerType.Window, { stageId });
  }
}

/** Of the wave behind the dots. A short stage ends before it: then it is one of the next stage. */
function targetIcon(stage: number, waves: number): string {
  if (waves >= SHOWN_WAVE) return WaveKindIcon[RiskModule.Ins.waveKind(stage, SHOWN_WAVE)];
  if (!RiskStageTable.get(stage + 1)) return '';
  return WaveKindIcon[RiskModule.Ins.waveKind(stage + 1, SHOWN_WAVE % waves)];
}
