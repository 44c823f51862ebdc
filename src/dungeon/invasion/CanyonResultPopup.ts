import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { SoundName } from '../../data/SoundName';
import type { SEntity } from '../../net/records/SEntity';
import { AudioMgr } from '../../ui/audio/AudioMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { toRecords } from '../../ui/common/item/ItemGrid';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { CanyonClaimType, CanyonStageState } from './CanyonEnum';
import { CanyonModule } from './CanyonModule';
import { CanyonProxy } from './CanyonProxy';
import { sampleCanyon } from './sampleCanyon';

export interface CanyonResultParam {
  /** Waves that were won. */
  stageId: number;
  /** Of all of them together. */
  rewards: readonly SEntity[];
}

/** Icons side by side, and how high they lie in one row or in two. */
const PER_ROW = 6;
const ONE_ROW = 140;
const TWO_ROWS = 246;

/** How far the team has come in a run that is over. What nobody has taken yet is the player's now. */
@RegisterClass('CanyonResultPopup')
export class CanyonResultPopup extends PopupView<CanyonResultParam> {
  private readonly title = this.c('img1', SpinePlayer);
  private readonly light = this.c('img2', SpinePlayer);
  private readonly tip = this.c('tip', GameLabel);
  private readonly rewardGroup = this.g('rewardGroup');
  private readonly rewardBg = this.g('rewardBg');
  private readonly rewards = this.c('rewards', ScrollListView<ItemIcon>);
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);

  override onOpen({ stageId, rewards }: CanyonResultParam): void {
    this.title.playIntro();
    this.light.playIntro('idle2_1', 'idle2_2');
    this.tip.string = `恭喜你本轮通关${stageId}波`;
    this.rewardGroup.active = rewards.length > 0;
    this.rewardBg.height = rewards.length > PER_ROW ? TWO_ROWS : ONE_ROW;
    this.rewards.items = toRecords(rewards);
    AudioMgr.Ins.playSound(SoundName.Victory);
    if (CanyonModule.Ins.info?.status !== CanyonStageState.Zero) CanyonProxy.Ins.claimDrops(CanyonClaimType.Total);
  }

  protected override onShow(): void {
    this.listen(this.confirmBtn, TouchEventType.Click, () => this.close(true));
  }

  /** There is nothing more to see of the run. */
  protected override onClose(): void {
    UIMgr.Ins.close('CanyonWaveView', true);
  }
}

sampleArgs(CanyonResultPopup, () => {
  sampleCanyon();
  return { stageId: 6, rewards: CanyonModule.Ins.info?.runRewards?.entities ?? [] };
});
