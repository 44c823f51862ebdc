/*
 * Celebrates a finished chapter with a sound, an effect and an unfolding band, and lists the
 * reward it was given. Opening starts the sound and the animations, while refresh only fills in
 * text and things, so a refresh does not replay them.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { SoundName } from '../../../data/SoundName';
import { stopTweens, tween } from '../../../engine/tween';
import { RewardParser } from '../../../net/entity/RewardParser';
import { ProtoCodec } from '../../../net/message/ProtoCodec';
import { SReward } from '../../../net/records/SReward';
import { AudioMgr } from '../../../ui/audio/AudioMgr';
import { ItemGrid } from '../../../ui/common/item/ItemGrid';
import { EffectTipMgr } from '../../../ui/common/tips/EffectTipMgr';
import { sampleArgs } from '../../../ui/view/samples';
import { View } from '../../../ui/view/View';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';

/** A chapter is complete. Its reward is credited already. */
@RegisterClass('ChapterResultView')
export class ChapterResultView extends View<{ reward?: SReward; text: string }> {
  override coverNotch = true;
  private readonly closeArea = this.c('closeArea', ScaleButton);
  private readonly winEffect = this.c('win_eff', SpinePlayer);
  private readonly band = this.g('band');
  private readonly text = this.c('text', GameLabel);
  private readonly rewards = this.c('rewards', ItemGrid);

  protected override onInit(): void {
    // The bones are shown only once the effect reports that it is ready.
    this.winEffect.setReadyCallback(() => EffectTipMgr.showBones(this.winEffect, 'ActChapterShopView'));
  }

  override onOpen(): void {
    AudioMgr.Ins.playSound(SoundName.Victory);
    this.winEffect.playIntro();
    // A tween left from an earlier opening would go on scaling the band, so it is stopped before
    // the band is folded flat. The band then waits 0.2 and unfolds in 0.3, and is at full height
    // after 0.5.
    stopTweens(this.band);
    this.band.scaleY = 0;
    tween(this.band).delay(0.2).to(0.3, { scaleY: 1 }).start();
  }

  protected override onShow(): void {
    this.listen(this.closeArea, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    const { reward, text } = this.args;
    this.text.string = text;
    // The reward is optional, and if the parser returns nothing for it, the grid gets undefined.
    this.rewards.things = RewardParser.Ins.entitiesIn(reward)?.entites;
  }
}

sampleArgs(ChapterResultView, () => ({
  reward: ProtoCodec.create(SReward, { currencies: [{ kind: 1, code: 1, num: 200 }] }),
  text: '恭喜获得第1章奖励',
}));
