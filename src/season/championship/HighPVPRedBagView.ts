import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { FeatureId } from '../../data/FeatureId';
import { HeroSpine } from '../../hero/model/HeroSpine';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { toValues } from '../../net/entity/RewardList';
import { SummonerRankRules } from '../../player/summoner/SummonerRankRules';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { HelpPopup } from '../../ui/common/help/HelpPopup';
import { RewardListPopup } from '../../ui/common/reward/RewardListPopup';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { HighPVPModule } from './HighPVPModule';
import { HighPVPModuleEventType } from './HighPVPModuleEventType';
import { redPacketThings } from './HighPVPRedBagTable';
import { sampleChampionship } from './sampleChampionship';

/** The next red packet that the player may open, with who gives it. After the last one it closes. */
@RegisterClass('HighPVPRedBagView')
export class HighPVPRedBagView extends PopupView {
  private readonly figure = this.c('figure', HeroSpine);
  private readonly sender = this.c('sender', GameLabel);
  private readonly left = this.c('left', GameLabel);
  private readonly openBtn = this.c('openBtn', ColorBtn);
  private readonly rewardBtn = this.c('rewardBtn', ColorBtn);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  private get packetIds(): readonly number[] {
    return HighPVPModule.Ins.redPackets.redPacketInfo?.packetIds ?? [];
  }

  protected override onShow(): void {
    this.listen(HighPVPModule.Ins, HighPVPModuleEventType.RedPacketsChanged, () => {
      if (this.packetIds.length) this.refresh();
      else this.close();
    });
    this.listen(this.openBtn, TouchEventType.Click, () => {
      const [next] = this.packetIds;
      if (next) HighPVPModule.Ins.redPackets.claimRedPacket(next);
    });
    this.listen(this.rewardBtn, TouchEventType.Click, () => {
      const rewards = EntityFactory.Ins.createRewardList(toValues(redPacketThings()));
      if (rewards)
        UIMgr.Ins.open(RewardListPopup, ViewLayerType.Window, { rewards, tip: '打开红包可获得以下奖励之一' });
    });
    this.listen(this.helpBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open(HelpPopup, ViewLayerType.Tooltip, { helpId: FeatureId.HighPVPRedPacket });
    });
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    const [next] = this.packetIds;
    const giver = HighPVPModule.Ins.redPackets.redPacketInfo?.players?.find(({ roleId }) => roleId === next);
    this.left.string = `可领取红包：${this.packetIds.length}个`;
    this.sender.string = giver?.name ?? '';
    this.figure.node.active = giver !== undefined;
    if (giver) this.figure.model = SummonerRankRules.summonerModelPath(giver.skinId);
  }
}

sampleArgs(HighPVPRedBagView, () => void sampleChampionship());
